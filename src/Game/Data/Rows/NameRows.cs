namespace LumoGame;

/// <summary>A made-up player's name in every language; ids run from 1 without gaps.</summary>
public abstract class NameRow : DataRow
{
    public string English { get; protected set; } = "";
    public string German { get; protected set; } = "";
    public string Japanese { get; protected set; } = "";
    public string Korean { get; protected set; } = "";
    public string Vietnamese { get; protected set; } = "";
    public string Thai { get; protected set; } = "";
    public string Indonesian { get; protected set; } = "";
    public string French { get; protected set; } = "";
    public string Spanish { get; protected set; } = "";
    public string Russian { get; protected set; } = "";
    public string PortuguesePortugal { get; protected set; } = "";
    public string Italian { get; protected set; } = "";
    public string Turkish { get; protected set; } = "";
    public string ChineseSimplified { get; protected set; } = "";
    public string ChineseTraditional { get; protected set; } = "";

    /// <summary>The name in that language; empty where the table has no such column.</summary>
    public string In(Language language) =>
        Columns.FirstOrDefault(column => column.Name == language.ToString())?.Get(this) as string ?? "";
}

/// <summary>Names of rivals in the race and the week's competition.</summary>
public sealed class DRNickLib : NameRow;

/// <summary>Names of rivals in the storm.</summary>
public sealed class DRStreakStormNickLib : NameRow;
