/*
 * Tests single kinds of story beats in the running game: paid chat replies, the phone's notice,
 * the choice of a picture and the comments of a stream. A test starts a chapter from the game's
 * files or a small one of its own, plays a script up to the beat, and then checks the screen, the
 * purse or the talks in Heard. ReachReplies is the shared way to the replies of chapter 4 and
 * needs that chapter to be started.
 */
namespace Game.Tests;

public sealed class StoryBeatTests : StoryGame
{
    private const int Price = 20;
    private const string PaidAnswer = "Cue: me, not smiling.", FreeAnswer = "So you can’t run any further.";

    private static StoryMsgContentUI Chat => Talk.Node.Find<StoryMsgContentUI>()!;

    [Theory]
    [InlineData(50, "paid paid free", 30, PaidAnswer)]
    [InlineData(Price, "paid", 0, PaidAnswer)]
    [InlineData(50, "free paid", 50, FreeAnswer)]
    [InlineData(Price - 1, "paid free", Price - 1, FreeAnswer)]
    public void The_first_reply_that_she_can_afford_counts_and_is_charged_once(int had, string taps, int left,
        string answer)
    {
        Start($"chapter 4, diamonds {had}");
        ReachReplies();
        foreach (var tap in taps.Split(' ')) (tap == "paid" ? Chat.Bar.UpBtn : Chat.Bar.DownBtn).Click();
        Host.Run(2);
        // The handler is called directly, past the button, and must still neither charge nor
        // answer a second time.
        Chat.Bar.OnSelectUpBtn();
        Assert.Equal(left, Diamonds);
        Assert.StartsWith(answer, Chat.List.Bubbles[^1].ContentTxt.Get<Label>()!.Text);
        Assert.False(GameEntry.UI.HasUIForm(UIFormType.SimpleValueAreaUI));
        Await(() => Heard[^1] != "4b11", 5);
    }

    [Fact]
    public void A_reply_that_was_paid_before_a_kill_is_free()
    {
        Start("chapter 4, diamonds 50");
        ReachReplies();
        Host.Tap(Chat.Bar.UpBtn.Node);
        Restart();
        ReachReplies();
        // The payment has outlived the restart: no cost is shown, and the second tap leaves 30
        // rather than 10.
        Assert.False(Chat.Bar.Cost.Active);
        Host.Tap(Chat.Bar.UpBtn.Node);
        Assert.Equal((50 - Price, false), (Diamonds, Chat.Bar.Waits));
    }

    [Fact]
    public void A_long_chat_ends_with_its_last_message_in_sight_and_shows_its_emoji()
    {
        Start("chapter 7");
        game.Play("talk 7b01, tap SendBtn, tap SendBtn, until ConfirmBtn, wait .5");
        var (last, button) = (Chat.List.Bubbles[^1].Node, Chat.ConfirmBtn.Node);
        // The lower edge of the last bubble is brought into the button's own space; it must lie 0
        // to 20 units above the button's upper edge.
        Assert.InRange(button.ToLocal(last.ToWorld(last.Rect.Min)).Y - button.Rect.Max.Y, 0, 20);
        Assert.Equal(3, Chat.Node.FindAll<PicturePart>().Count(static emoji => emoji.picture is not null));
    }

    [Theory]
    [InlineData("maren/coat/teddy:cream", "art/story/phone/coat-teddy")]
    [InlineData("maren/coat/vest:pink", null)]
    public void On_Thursday_she_wears_the_coat_that_was_chosen_for_it_also_on_the_hand_with_the_phone(
        string coat, string? sleeve)
    {
        Start("chapter 7");
        // The coat is written into the model of chapter 6 although chapter 7 is running, and
        // before the talks that show it are played.
        ProxyManager.userProxy.GetCharacterModelInChapter(6, 1)!.coatSkin = coat;
        game.Play("talk 7a08, wait 1, talk 7b01");
        Assert.Equal(sleeve, Talk.Node.Find<StoryInsChatUI>()!.Sleeve.Sprite?.Name);
    }

    [Theory]
    [InlineData("chat", "shake", 0)]
    [InlineData("group", "quiet", 1.5f)]
    [InlineData("group", "shake", 4.44f)]
    [InlineData("buzz", "quiet", 3.54f)]
    public void The_notice_comes_at_its_time(string kind, string locked, float seconds)
    {
        // With two dollar signs, single braces belong to the chapter's text and double ones take
        // in the parameters.
        Start(firstChapter: Chapter($$"""
            {'id': '1a01', 'kind': '{{kind}}', 'who': 'oda', 'lock': '{{locked}}', 'messages': [{'from': 'oda', 'text': 'Hm.'}]}
            """));
        Await(() => Heard.Count > 0);
        // Time counts from the beginning of the talk, so the start of the game does not enter into
        // it.
        var began = game.App.Clock.RealNow;
        Await(() => Talk.Node.Find<StoryLockScreen>()!.MsgBubbleRect.Active);
        Assert.Equal(seconds, game.App.Clock.RealNow - began, .1);
    }

    [Fact]
    public void A_chats_notice_is_headed_by_the_writer_in_brackets_and_the_chat()
    {
        Start("chapter 7");
        game.Play("talk 7b01, wait 2.4");
        Assert.Equal("[Aya]Pocket Street", Talk.Node.Find<StoryLockScreen>()!.BubbleName.Get<Label>()!.Text);
    }

    [Fact]
    public void The_picture_that_is_confirmed_leads_on_whatever_is_tapped_afterwards()
    {
        Start("chapter 4");
        game.Play("talk 4c04, wait 3, tap StoryManager, until Cell, wait .5");
        var (pick, cells) = (Talk.Node.Find<StoryImageSelectionsUI>()!, Talk.Node.FindAll<StoryImageSelectionUI>());
        Assert.False(pick.ConfirmBtn.Node.Active);
        Host.Tap(cells[0].Node);
        Host.Tap(cells[1].Node);
        // The second cell was tapped last, so it is the one confirmed. The pick of the third cell
        // and the second confirmation come too late and must change neither the picture nor the
        // next talk.
        pick.OnConfirmBtnClick();
        pick.OnClickSelections(cells[2].Selection!);
        pick.OnConfirmBtnClick();
        Assert.Equal((cells[1].Selection!.Image, 2f), (pick.Img.Sprite, pick.Stills.Time));
        Host.Run(6);
        Assert.Equal(["4c04", "4c06"], Heard[^2..]);
    }

    [Fact]
    public void A_stream_goes_round_its_comments_keeps_ten_and_ends_with_its_last_list()
    {
        Start(firstChapter: Chapter("""
            {'id': '1a91', 'kind': 'tell', 'text': 'On.', 'live': {'who': 'oda'},
             'comments': [{'from': 'oda', 'text': 'a'}, {'from': 'oda', 'text': 'b'}, {'from': 'oda', 'text': 'c'}]},
            {'id': '1a92', 'kind': 'tell', 'text': 'Still.', 'comments': [{'from': 'oda', 'text': 'z'}]},
            {'id': '1a93', 'kind': 'tell', 'text': 'Off.'}
            """));
        Await(() => Heard.Count > 0);
        Host.Run(2.5f);
        // The three comments have gone round twice.
        Assert.Equal("abcabc", Comments());
        game.Play("read 1a92, wait 10");
        // Six old rows and five new ones would make eleven, so the oldest, an "a", has dropped
        // out.
        Assert.Equal("bcabczzzzz", Comments());
        game.Play("read 1a93, wait .5");
        Assert.Equal("", Comments());

        // The last character of a row is enough, as the comments here are one letter long.
        static string Comments() =>
            string.Concat(Talk.Node.FindAll<StoryBulletUI>().Select(static row => row.emoji.Get<Label>()!.Text[^1]));
    }

    private void ReachReplies() => game.Play("talk 4b11, tap SendBtn, until DownBtn, wait .5");
}
