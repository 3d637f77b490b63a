/*
 * Names the texts under which settings and preferences are stored. The text is what finds a saved
 * value, not the constant's name, so changing a text loses sight of what players have saved under
 * it.
 */
namespace LumoGame;

public static partial class Constant
{
    /// <summary>Keys of the setting store and of the preference store.</summary>
    public static class Setting
    {
        /// <summary>
        /// The two with {0} are patterns to be formatted with a group's name: "Music" turns
        /// SoundGroupMuted into "Setting.MusicMuted", the same key as MusicMuted. VibrationMuted
        /// and VibrateMuted are separate keys.
        /// </summary>
        public const string
            Language = "Setting.Language",
            QualityLevel = "Setting.QualityLevel",
            SoundGroupMuted = "Setting.{0}Muted",
            SoundGroupVolume = "Setting.{0}Volume",
            MusicMuted = "Setting.MusicMuted",
            SoundMuted = "Setting.SoundMuted",
            UISoundMuted = "Setting.UISoundMuted",
            VibrationMuted = "Setting.VibrationMuted",
            EULA = "EULA",
            SignDate = "SignDate",
            ActivateDate = "ActivateDate",
            ActivateVersion = "ActivateVersion",
            NexbaseToken = "NexbaseToken",
            IsFirstIntoWelfare = "IsFirstIntoWelfare",
            LevelSuccessOpenSarping = "LevelSuccessOpenSparping",
            IsFirstGuideCoin = "IsFirstGuideCoin",
            IsFirstGuideBackToHall = "IsFirstGuideBackToHall",
            IsFirstGuideHall = "IsFirstGuideHall",
            SubmitEmail = "SubmitEmail",
            NewThreeMatch = "NewThreeMatch",
            VibrateMuted = "Setting.VibrateMuted";
    }
}
