#pragma once
#include "ui/widgets/stub_factory.h"
