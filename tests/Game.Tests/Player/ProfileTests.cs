/*
 * Covers the player's profile: opponents' faces and names, choosing a face, renaming and giving an
 * address. Most tests open a dialog, act on its panel and then compare the user record. Saved
 * reads that record back from the store, so a change that reached only memory would fail. Type is
 * the common way into renaming and returns the panel with the name filled in but not confirmed.
 */
namespace Game.Tests.Player;

public sealed class ProfileTests : HomeGame
{
    private static UserModel Player => ProxyManager.userProxy.Model;

    private static NickReNamePanel Rename =>
        ((NickReNameDiaglog)GameEntry.UI.GetUIForm(UIFormType.NickReNameDiaglog)!).panel;

    /// <summary>
    /// Face 1 is the player's own. A list of faces - 2 uses up the ids from 2 to faces - 1, each
    /// once; a list of 100 must still be filled without face 1.
    /// </summary>
    [Fact]
    public void Opponents_differ_from_the_player_and_each_other_until_the_choices_are_used_up()
    {
        var faces = GameEntry.DataTable.Rows<DRAvatar>().Count;
        Assert.Equal(Enumerable.Range(2, faces - 2),
            AvatarAndNickHelper.RandomAvatarIDList(faces - 2, notSameAsUser: true).Order());
        Assert.Equal(100, AvatarAndNickHelper.RandomAvatarIDList(100, notSameAsUser: true).Count(static id => id != 1));
        Assert.All(AvatarAndNickHelper.RandomAvatarIDListForStreakStorm(200, notSameAsUser: true),
            id => Assert.InRange(id, 2, faces - 1));
        AvatarAndNickHelper.RandomNickIDList(40, out var languages, out var names);
        // Names and languages are distinct over the first 14 entries, and repeats are accepted
        // after that.
        Assert.Equal((14, 14), (languages.Take(14).Distinct().Count(), names.Take(14).Distinct().Count()));
        Assert.DoesNotContain(Language.English, languages);
        Assert.Equal(40, names.Zip(languages, AvatarAndNickHelper.GetRobotNickName)
            .Count(static name => name.Length > 0));
        // A language without a name list gives an empty name instead of failing.
        Assert.Equal(("Brezelbine", ""),
            (AvatarAndNickHelper.GetRobotNickName(1, Language.German),
                AvatarAndNickHelper.GetRobotNickName(1, Language.Dutch)));
    }

    [Fact]
    public void A_face_counts_only_when_it_is_confirmed_and_shows_in_the_settings_at_once()
    {
        GameEntry.UI.OpenUIForm(UIFormType.SettingUI);
        Host.Run(.5f);
        var profile = GameEntry.UI.GetUIForm(UIFormType.SettingUI)!.Node.Find<AvatarAndNickPanel>()!;
        // The cancelled choice comes first: the second pass then finds face 1 still marked, which
        // shows that the tap on icon 3 alone kept nothing.
        foreach (var (confirm, face) in new[] { (false, 1), (true, 3) })
        {
            Host.Tap(profile.avatarButton.Node);
            Host.Run(.3f);
            var choice = ((AvatarSelectDiaglog)GameEntry.UI.GetUIForm(UIFormType.AvatarSelectDiaglog)!).panel;
            var icons = choice.Node.FindAll<AvatarIcon>();
            Assert.Equal(1, Assert.Single(icons, static icon => icon.imageBG.Node.Active).AvatarID);
            Host.Tap(icons[2].Node);
            Host.Tap((confirm ? choice.btnComfirm : choice.closeButton).Node);
            Assert.Equal((face, AvatarAndNickHelper.GetAvatarSprite(face)),
                (Saved().AvatarID, profile.imageAvatar.Sprite));
        }
        Assert.Equal((false, true, true),
            (profile.avatarGuide.Active, profile.nickGuide.Active, Saved().HasClickAvatarChange));
    }

    /// <summary>
    /// The cases build on one another. Names of 1 and 17 letters shake the tip, keeping the old
    /// name costs nothing and leaves the free change for "Jo", the next name costs 100 of 150
    /// diamonds, and the last fails for want of money, without a shake.
    /// </summary>
    [Fact]
    public void The_first_new_name_is_free_the_next_is_paid_once_and_a_wrong_one_is_refused()
    {
        ProxyManager.userProxy.AddDiamond(150);
        (string Typed, string Name, int Diamonds, bool Shakes)[] cases =
        [
            ("A", "Designer", 150, true), ("Seventeen letters", "Designer", 150, true),
            ("Designer", "Designer", 150, false),
            ("Jo", "Jo", 150, false), ("Sixteen letters!", "Sixteen letters!", 50, false),
            ("Too poor", "Sixteen letters!", 50, false),
        ];
        foreach (var (typed, name, diamonds, shakes) in cases)
        {
            var panel = Type(typed);
            var rest = panel.lengthTips.Node.LocalPosition;
            Host.Tap(panel.btnConfirm.Node);
            Host.Run(.1f);
            // Looked at after .1 s, while the tip is still away from its resting place.
            Assert.Equal((name, diamonds, shakes),
                (Saved().NickName, Saved().DiamondCount, panel.lengthTips.Node.LocalPosition != rest));
            Host.Run(.5f);
            panel.OnClickClose();
        }
    }

    [Fact]
    public void A_name_is_typed_and_confirmed_with_the_keyboard_alone()
    {
        GameEntry.UI.OpenUIForm(UIFormType.NickReNameDiaglog);
        // "Z" is too short, so the dialog stays open, and the next typing must replace it: the
        // result is "Zoe", not "ZZoe".
        foreach (var name in new[] { "Z", "Zoe" })
        {
            Host.Run(.5f);
            App.Current.Input.Type(name);
            App.Current.Input.KeyDown(Key.Enter);
            App.Current.Input.KeyUp(Key.Enter);
        }
        Host.Run(.5f);
        Assert.Equal(("Zoe", false), (Saved().NickName, IsOpen(UIFormType.NickReNameDiaglog)));
    }

    [Theory]
    [InlineData(100, "New", 0)]
    [InlineData(99, "Old", 99)]
    public void A_purchase_ends_the_renaming_and_pays_for_it_if_it_is_enough(int bought, string name, int left)
    {
        // Uses up the free change, so the next one costs 100.
        ProxyManager.userProxy.Rename("Old", 0);
        var panel = Type("New");
        ProxyManager.userProxy.AddDiamond(bought);
        // The dialog closes in both cases, but with 99 diamonds the old name and the money are
        // kept.
        panel.OnPurchased();
        Host.Step();
        Assert.Equal((name, left, false), (Player.NickName, Player.DiamondCount, IsOpen(UIFormType.NickReNameDiaglog)));
    }

    [Fact]
    public void Only_a_proper_address_brings_unlimited_lives()
    {
        var thanked = 0;
        GameEntry.UI.OpenUIForm(UIFormType.EmailGatherUI,
            new EmailGatherDialog.Data { OnCloseAction = () => thanked++ });
        var dialog = (EmailGatherDialog)GameEntry.UI.GetUIForm(UIFormType.EmailGatherUI)!;
        foreach (var address in new[] { "", "a@example", "@example.org", "a@example.o", "a@example.museum",
            ".a@example.org", " jo.ann@mail.example.org " })
        {
            // Checked before each entry, so it judges the one before it. Endings of one and of six
            // letters are refused; the last address passes despite the spaces around it.
            Assert.Equal((true, false),
                (IsOpen(UIFormType.EmailGatherUI), EnergyCDManager.Instance.IsInNoConsumeStatus()));
            dialog.m_eamilInput.Text = address;
            dialog.OnClickSubmit();
        }
        Assert.Equal("30:00", EnergyCDManager.Instance.CountDown);
        ((PurchaseSuccessDialog)GameEntry.UI.GetUIForm(UIFormType.PurchaseSuccessDialogExp)!).OnGetClick();
        Assert.True(Host.RunUntil(() => thanked == 1, 3));
    }

    private UserModel Saved() => SavedRecord.Read<UserModel>(game.App.Store.GetString("UserProxy"))!;

    private NickReNamePanel Type(string name)
    {
        // Lets a dialog closed just before go away, so that a new one is opened.
        Host.Step();
        GameEntry.UI.OpenUIForm(UIFormType.NickReNameDiaglog);
        Host.Run(.3f);
        // Nothing can be confirmed until the text has been changed.
        Assert.False(Rename.Clickable);
        Rename.inputNickName.Text = name;
        return Rename;
    }
}
