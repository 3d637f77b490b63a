/*
 * Lists the phases of an event; Sleep, being 0, is the default.
 */
namespace LumoGame;

public enum ActivityState { Sleep, FirstDayPreview, OtherDayPreview, Start, InProgress, OverTime, Complete, End }
