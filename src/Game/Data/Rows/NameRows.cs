namespace LumoGame;

/// <summary>A made-up player's name in every language; ids run from 1 without gaps.</summary>
public abstract class NameRow : DataRow
{
    public string English { get; private set; } = "";
    public string German { get; private set; } = "";
    public string Japanese { get; private set; } = "";
    public string Korean { get; private set; } = "";
    public string Vietnamese { get; private set; } = "";
    public string Thai { get; private set; } = "";
    public string Indonesian { get; private set; } = "";
    public string French { get; private set; } = "";
    public string Spanish { get; private set; } = "";
    public string Russian { get; private set; } = "";
    public string PortuguesePortugal { get; private set; } = "";
    public string Italian { get; private set; } = "";
    public string Turkish { get; private set; } = "";
    public string ChineseSimplified { get; private set; } = "";
    public string ChineseTraditional { get; private set; } = "";

    /// <summary>The name in that language; empty where the table has no such column.</summary>
    public string In(Language language) => Columns.FirstOrDefault(column => column.Name == language.ToString())?.Get(this) as string ?? "";
}

/// <summary>Names of rivals in the race and the week's competition.</summary>
public sealed class DRNickLib : NameRow;

/// <summary>Names of rivals in the storm.</summary>
public sealed class DRStreakStormNickLib : NameRow;
