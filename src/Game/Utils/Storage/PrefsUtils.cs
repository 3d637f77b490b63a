/*
 * Reads and writes typed values in the store of the current game, with big numbers as decimal text
 * and objects as JSON. Because a read stores the default, it changes later calls: AddInt on a
 * missing key stores only the default, but after a GetInt it really adds. The int methods ask
 * whether the key exists, while the long and BigInteger ones ask whether its text is empty.
 */
using System.Globalization;

namespace LumoGame;

/// <summary>Typed preferences. Reading a missing one stores its default first.</summary>
public static class PrefsUtils
{
    private static Store Store => App.Current.Store;

    public static bool IsExist(string key) => Store.Has(key);

    public static void DeleteKey(string key) => Store.Delete(key);

    public static void SetString(string key, string value) => Store.SetString(key, value);

    public static void SetInt(string key, int value) => Store.SetInt(key, value);

    public static void SetFloat(string key, float value) => Store.SetFloat(key, value);

    public static void SetBool(string key, bool value) => Store.SetBool(key, value);

    public static void SetLong(string key, long value) => Store.SetLong(key, value);

    public static void SetObject<T>(string key, T value) => Store.SetString(key, GeneralJsonHelper.ToJson(value));

    public static string GetString(string key, string defaultValue = "")
    {
        if (!Store.Has(key)) Store.SetString(key, defaultValue);
        return Store.GetString(key);
    }

    public static int GetInt(string key, int defaultValue = 0)
    {
        if (!Store.Has(key)) Store.SetInt(key, defaultValue);
        return Store.GetInt(key);
    }

    public static float GetFloat(string key, float defaultValue = 0)
    {
        if (!Store.Has(key)) Store.SetFloat(key, defaultValue);
        return Store.GetFloat(key);
    }

    /// <summary>
    /// Goes through GetInt, so a missing key is stored as 1 or 0, and a number other than 1 reads
    /// as false.
    /// </summary>
    public static bool GetBool(string key, bool defaultValue = false) => GetInt(key, defaultValue ? 1 : 0) == 1;

    /// <summary>A stored text that is no number is an error.</summary>
    public static long GetLong(string key, long defaultValue = 0) => (long)GetBigInteger(key, defaultValue);

    public static BigInteger GetBigInteger(string key, long defaultValue = 0)
    {
        // Fills in the default first, so that the parsing below has digits to read; an empty text
        // would throw.
        if (IsBlank(key)) Store.SetLong(key, defaultValue);
        return BigInteger.Parse(Store.GetString(key), CultureInfo.InvariantCulture);
    }

    public static bool SetBigInteger(string key, BigInteger number, long defaultValue = 0)
    {
        Store.SetString(key, number.ToString(CultureInfo.InvariantCulture));
        return true;
    }

    /// <summary>
    /// Adds to a stored number. A missing one gets the default alone, or nothing at all if that is the smallest
    /// integer.
    /// </summary>
    public static bool AddInt(string key, int number, int defaultValue = 0)
    {
        // Taken before the writes, since it is also the answer: true means number was added. With
        // number 5 and default 10, a missing key becomes 10 and gives false, and the next call
        // makes it 15 and gives true.
        var known = Store.Has(key);
        if (known) Store.SetInt(key, Store.GetInt(key) + number);
        else if (defaultValue != int.MinValue) Store.SetInt(key, defaultValue);
        return known;
    }

    /// <summary>Adds to a count, which begins at 0.</summary>
    public static void Count(string key, int number = 1) => Store.SetInt(key, Store.GetInt(key) + number);

    /// <summary>
    /// The sum is made as a BigInteger and can't overflow here, but GetLong throws if it no longer
    /// fits a long.
    /// </summary>
    public static bool AddLong(string key, long number, long defaultValue = 0) =>
        AddBigInteger(key, number, defaultValue);

    public static bool AddBigInteger(string key, BigInteger number, long defaultValue = 0)
    {
        // Must come before SetBigInteger, after which the key is no longer blank.
        var known = !IsBlank(key);
        SetBigInteger(key, known ? GetBigInteger(key) + number : defaultValue);
        return known;
    }

    public static T? GetObject<T>(string key, string defaultValue = "")
    {
        // An empty text, stored or by default, gives default(T) and never reaches the JSON reader.
        var text = GetString(key, defaultValue);
        return text.Length == 0 ? default : GeneralJsonHelper.ToObject<T>(text);
    }

    /// <summary>
    /// Unlike IsExist, this also treats a key that holds an empty text as missing.
    /// </summary>
    private static bool IsBlank(string key) => Store.GetString(key).Length == 0;
}
