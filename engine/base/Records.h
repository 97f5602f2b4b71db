#pragma once
#include <string>
#include <string_view>

// Plain records as JSON text and back. Who writes or reads one includes RecordJson.h, which compiles slowly;
// others only need to know that it can be done.

// Without blanks or line breaks, keys in the order of the fields.
template <class T>
std::string WriteRecord(const T& record);

// Throws where the text is no such record.
template <class T>
T ReadRecord(std::string_view text);
