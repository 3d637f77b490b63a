/*
 * Holds a single price as display text, compared by value.
 */
namespace LumoGame;

public sealed record LocalPriceData(string price_string);
