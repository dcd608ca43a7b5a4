// Holds the headers that cmake/house.cmake compiles once for all.
