using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>
/// How well a line ends at a place. Scripts without spaces can break nearly anywhere, but not equally well.
/// </summary>
internal enum Seam : byte { None, Syllable, Phrase, Clear }

/// <summary>What the setting of text has to know about single characters.</summary>
internal static class Characters
{
    /// <summary>The space of a letter's full width, in whose place texts show a picture.</summary>
    public const char PicturePlace = '\u2001';

    /// <summary>
    /// The character at a place and how many chars it takes; half a pair counts as the replacement sign.
    /// </summary>
    public static int At(ReadOnlySpan<char> text, int place, out int character)
    {
        Rune.DecodeFromUtf16(text[place..], out var rune, out var length);
        character = rune.Value;
        return length;
    }

    public static bool IsSpace(char c) =>
        c is ' ' or '\t' or '\u200B' or '\u3000' or >= '\u2000' and <= '\u200A' and not '\u2007';

    /// <summary>
    /// Joiners, variation marks and controls: they take part in shaping, and show nothing by themselves.
    /// </summary>
    public static bool IsUnseen(int character) =>
        character is < 32 or 0xAD or >= 0x200B and <= 0x200F or >= 0x2028 and <= 0x202E or >= 0x2060 and <= 0x2064
            or 0xFEFF or >= 0xFE00 and <= 0xFE0F or >= 0xE0000 and <= 0xE0FFF;

    /// <summary>Accents and vowel signs that sit on the character before them.</summary>
    public static bool IsMark(char c) =>
        CharUnicodeInfo.GetUnicodeCategory(c) is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark
            or UnicodeCategory.EnclosingMark;

    /// <summary>Whether vowels and tones may stand on top of each other here, and others below the letters.</summary>
    public static bool StacksMarks(ReadOnlySpan<char> text) => text.ContainsAnyInRange('\u0E00', '\u0E7F');

    /// <summary>Whether a line may end before this place, which follows no space.</summary>
    public static bool MayBreak(ReadOnlySpan<char> text, int place)
    {
        var (before, after) = (text[place - 1], text[place]);
        if (IsSpace(after) || IsMark(after) || char.IsLowSurrogate(after)) return false;
        if (IsThai(before) && IsThai(after))
            return MayCut(text, place) && (StartsThaiSyllable(after) || before is 'ะ' or 'ำ' or '์' or 'ๆ' or 'ฯ');
        if (IsKatakana(before) && IsKatakana(after) || IsHonorific(text, place - 1)) return false;
        if (IsIdeographic(before) || IsIdeographic(after))
            return !StaysWithLineBefore(after) && !StaysWithLineAfter(before);
        return before is '-' or '–' or '—' && char.IsLetter(after) && place > 1 && char.IsLetter(text[place - 2]);
    }

    /// <summary>The seam before a place that follows no space.</summary>
    public static Seam SeamAt(ReadOnlySpan<char> text, int place)
    {
        var (before, after) = (text[place - 1], text[place]);
        return !MayBreak(text, place) ? Seam.None
            : "-–—、。，！？：；…".Contains(before) ? Seam.Clear
            : IsHiragana(before) && (!IsHiragana(after) || IsHonorific(text, place)) ? Seam.Phrase
            : Seam.Syllable;
    }

    /// <summary>
    /// The seam before a place that follows a space. No line should end in a word of one letter or begin with a dash.
    /// </summary>
    public static Seam SeamAfterSpace(ReadOnlySpan<char> text, int place) =>
        text[place] is '–' or '—' || EndsInLoneLetter(text[..(place - 1)]) ? Seam.Phrase : Seam.Clear;

    /// <summary>Whether a word that is too long for any line may be cut here.</summary>
    public static bool MayCut(ReadOnlySpan<char> text, int place) =>
        !IsMark(text[place]) && !char.IsLowSurrogate(text[place])
            && text[place] is not ('ะ' or 'า' or 'ำ' or 'ๆ' or 'ฯ')
            && !StartsThaiSyllable(text[place - 1]);

    private static bool EndsInLoneLetter(ReadOnlySpan<char> text) =>
        text.Length > 0 && IsAlphabetic(text[^1])
            && (text.Length == 1 || !char.IsLetterOrDigit(text[^2]) && text[^2] is not ('’' or '\'' or '-' or '.'));

    // Latin, Greek and Cyrillic. A single sign of other scripts can be a long word.
    private static bool IsAlphabetic(char c) => char.IsLetter(c) && c is < '\u0590' or >= '\u1E00' and <= '\u1FFF';

    // Endings and particles are written in it, so a phrase ends where it does.
    private static bool IsHiragana(char c) => c is >= 'ぁ' and <= 'ゖ';

    // "お" and "ご" belong to the word that they honour.
    private static bool IsHonorific(ReadOnlySpan<char> text, int place) =>
        text[place] is 'お' or 'ご' && place + 1 < text.Length && text[place + 1] is >= '\u4E00' and <= '\u9FFF';

    // A foreign word, which has no seams.
    private static bool IsKatakana(char c) => c is >= 'ァ' and <= 'ヺ' or 'ー';

    private static bool IsThai(char c) => c is >= '\u0E00' and <= '\u0E7F';

    // Thai leaves no spaces between words. These vowels are written first in their syllable, so a line can begin with
    // one.
    private static bool StartsThaiSyllable(char c) => c is >= 'เ' and <= 'ไ';

    // Korean is not among them: it has spaces between its words.
    private static bool IsIdeographic(char c) =>
        c is >= '\u2E80' and <= '\u9FFF' and not (>= '\u3130' and <= '\u318F') or >= '\uF900' and <= '\uFAFF'
            or >= '\uFF00' and <= '\uFF9F'
            || char.IsSurrogate(c);

    private static bool StaysWithLineBefore(char c) =>
        "、。，．,.！？!?：；:;・ー～…‥％%」』）)】〕》〉］]｝}”’々ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ".Contains(c);

    private static bool StaysWithLineAfter(char c) => "「『（(【〔《〈［[｛{“‘＄$￥¥＃#".Contains(c);
}
