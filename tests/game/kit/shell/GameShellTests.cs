/*
 * Checks what the game lays over its screens: dialogues, popups, web pages, loading overlays and
 * the locks on clicks, and also that sounds and pictures exist. Most tests build a Stage with just
 * the managers they need, call the static entry points and advance the clock so that the windows
 * can appear. Answers come from a direct Reply, a key, or Touch, which presses a real point on the
 * screen. Much of the state is static, so some tests clear it first or restore it afterwards.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Tests.Game.Kit.Shell;

public class GameShellTests : FreshModels
{
    [Fact]
    public void Dialogues_come_one_by_one_and_a_forced_one_drops_all_others()
    {
        // The queue is static, so dialogues left by an earlier test have to go first.
        NativeDialogs.CloseDialogs();
        List<string> replies = [];
        NativeDialogs.AfficheDialog("a", "", "ok", () => replies.Add("a"));
        NativeDialogs.AfficheDialogueOuiNon("b", "", "oui", "non", () => replies.Add("b oui"), () => replies.Add("b non"));
        NativeDialogs.AfficheDialog("c", "", "ok", () => replies.Add("c"));

        NativeDialogs.Reply(yes: true);
        NativeDialogs.Reply(yes: false);
        // The forced dialogue drops "c", which is on display by now. The one opened from its
        // callback comes after that and must survive.
        NativeDialogs.AfficheDialog("d", "", "ok", () => NativeDialogs.AfficheDialog("e", "", "ok"), forceAffichage: true);
        NativeDialogs.Reply(yes: true);

        Assert.Equal(["a", "b non"], replies);
        Assert.Equal("e", NativeDialogs.Current?.Title);
    }

    [Fact]
    public void Of_the_windows_that_wait_the_latest_comes_first_and_one_that_was_pushed_aside_comes_back()
    {
        using var stage = new Stage();
        stage.Add(PopupsManager.Create());
        stage.Step();
        List<string> closed = [];
        // Each window can be closed by its overlay and then writes down its title, so the list
        // shows the order of closing.
        DataPopup_Dialogue Window(string title) =>
            new() { titre = title, forceOnTop = true, closeWithOverlay = true, onClose = () => closed.Add(title) };

        foreach (var title in (string[])["a", "b", "c"]) PopupsManager.InstancierPopUp(Window(title));
        // "a" is on display while "b" and "c" wait. "d" pushes "a" aside; once it closes, "a"
        // returns, then "c" as the latest and "b" last.
        PopupsManager.InstancierPopUp(Window("d") with { forceAffichage = true, showSame = true });
        for (var i = 0; i < 4; i++)
        {
            stage.Advance(0.1f);
            Assert.Single(stage.Find("popup")!.Children.OfType<Panel>(), window => window.Active);
            // The first child is the overlay. The point lies 500 units from its centre, to miss
            // the window and hit the overlay.
            var overlay = (Element)stage.Find("popup")!.Children[0];
            Touch(stage, overlay.ToWorld(new Vector2(0, 500)));
        }

        Assert.Equal(["d", "a", "c", "b"], closed);
        Assert.Null(PopupsManager.Instance!.ActualPopUp_Data);
    }

    [Fact]
    public void A_button_acts_once_and_one_that_closes_acts_last_even_when_the_window_serves_again()
    {
        using var stage = new Stage();
        stage.Add(PopupsManager.Create());
        List<string> log = [];
        PopupsManager.InstancierPopUp(new DataPopup_Dialogue
        {
            forceOnTop = true,
            onClose = () => log.Add("closed"),
            boutons = [new("stay", () => log.Add("stay"), closeOnClick: false), new("go", () => log.Add("go"))],
        });
        PopupsManager.InstancierPopUp(new DataPopup_Dialogue { forceOnTop = true, titre = "next" });
        var dialog = (PopupDialogue)PopupsManager.Instance!.ActifPopUpPortrait!;
        // No time has passed since the window was made, so this click comes too early and must
        // leave no trace in the log.
        dialog.OnButtonClicked(1);
        stage.Advance(0.1f);

        // The first 0 counts and its repetition does not, 7 has no button, the first 1 closes the
        // window and the second comes too late. The log therefore gets three entries.
        foreach (var id in (int[])[0, 0, 7, 1, 1]) dialog.OnButtonClicked(id);
        stage.Advance(0.1f);

        Assert.Equal(["stay", "closed", "go"], log);
        // The same object now shows the next window, and must be ready for its clicks although the
        // previous one used up its own.
        Assert.Equal(("next", true), (dialog.Titre, dialog.PopupReady));
    }

    [Theory]
    [InlineData(768, 1024)]
    [InlineData(1080, 2340)]
    [InlineData(1920, 1080)]
    public void The_button_of_a_very_long_dialogue_stays_on_the_screen_and_escape_presses_it(int width, int height)
    {
        // The size is static and shared with other tests, so it is restored even when an assertion
        // fails.
        var before = Screen.Size;
        try
        {
            Screen.Size = new(width, height);
            using var stage = new Stage();
            stage.Add(DialogManager.Create(1));
            var isRead = false;
            // The text has 600 times 11 characters, 6,600 in all, far more than a screen can hold
            // at a normal size.
            NativeDialogs.AfficheDialog("title", string.Concat(Enumerable.Repeat("many words ", 600)), "ok", () => isRead = true);
            stage.Advance(1);

            var panel = stage.Find<Panel>()!;
            // The two opposite corners are checked: one must lie within the height, the other not
            // left of the area that the game uses in the middle of a wide screen.
            Assert.InRange(panel.ToWorld(panel.Size / 2).Y, 0, height);
            Assert.InRange(panel.ToWorld(-panel.Size / 2).X, (width - AspectUtility.ScreenWidth) / 2, width);
            stage.Press(Key.Back);
            Assert.True(isRead);
        }
        finally
        {
            Screen.Size = before;
        }
    }

    [Fact]
    public void A_dialogue_takes_the_keyboard_from_a_field()
    {
        using var stage = new Stage();
        var textField = new Custom_TMP_TextInput { text = "<b>hello</b>" };
        stage.Add(new SceneObject { new Canvas { textField }, DialogManager.Create(1) });
        textField.OpenKeyboard();

        NativeDialogs.AfficheDialog("title", "text", "ok");
        stage.Advance(0.1f).Press(Key.Back);

        // Back answers the dialogue and not the field. The field has lost its keyboard and gives
        // its text without the tags.
        Assert.Equal((null, false, "hello"), (NativeDialogs.Current, textField.isKeyboardOpen, textField.text));
    }

    [Fact]
    public void A_link_of_the_terms_opens_its_page_at_every_press()
    {
        LogIn();
        using var stage = new Stage();
        stage.Add(new SceneObject { ReferencePopups.Create(1), MyWebView.Create(2) });
        PopUpCGU.CallPopUpCGU(() => { });

        // The second round shows that closing the page leaves the link usable.
        for (var times = 0; times < 2; times++)
        {
            Touch(stage.Advance(0.5f), ((Element)PopUpCGU.instance!.GetBelow<Clickable>()!.Owner).Center);
            Assert.True(MyWebView.IsOpen);
            stage.Press(Key.Back);
        }
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_web_page_is_done_when_the_player_comes_back_from_it_but_not_when_it_is_closed(bool comesBack, int calls)
    {
        using var stage = new Stage();
        stage.Add(MyWebView.Create(1));
        var times = 0;
        ComportementsPlateforme.AfficheIFrame("https://pellomar.example/support", () => times++);
        // Gaining focus without having lost it does not count as a return, so the page must still
        // be open.
        stage.Advance(0.5f).TellFocus(true);
        Assert.Equal((true, false), (MyWebView.IsOpen, MyClickRaycaster.EnabledIFrame));

        // Closing the page by key ends it without the callback, and the changes of focus below
        // must not make up for it.
        if (!comesBack) stage.Press(Key.Back);
        // The player leaves and returns twice, yet the callback may run only once.
        foreach (var focus in (bool[])[false, true, false, true]) stage.TellFocus(focus);
        stage.Advance(0.2f);
        Assert.Equal((calls, false, true), (times, MyWebView.IsOpen, MyClickRaycaster.EnabledIFrame));
    }

    [Fact]
    public void Before_a_page_of_which_the_browser_will_warn_the_game_says_so()
    {
        // The page opened below lies on the same host and port as these two settings, which makes
        // the game show its notice first.
        ParamServeur.SetURLBase("https://203.0.113.7:5443/services/");
        ParamServeur.SharedAddress = "https://a@203.0.113.7:5443";
        LogIn();
        using var stage = new Stage();
        stage.Add(MyWebView.Create(1));
        var times = 0;
        ComportementsPlateforme.AfficheIFrame("https://203.0.113.7:5443/support", () => times++);
        stage.Advance(0.5f);

        // Nothing has been opened yet.
        foreach (var focus in (bool[])[false, true]) stage.TellFocus(focus);
        Assert.Equal((true, 0), (MyWebView.IsOpen, times));

        // From here the page itself is open, so leaving and returning now closes it and runs the
        // callback.
        stage.Click(Texts.WebPageOpen, thenWait: 0.5f);
        foreach (var focus in (bool[])[false, true]) stage.TellFocus(focus);
        Assert.Equal((false, 1), (MyWebView.IsOpen, times));
    }

    [Fact]
    public void The_overlay_of_a_purchase_is_lifted_only_by_the_shop()
    {
        // EnabledOverlay is false while an overlay holds the clicks. The plain HideOverlay must
        // not lift one that was shown for the shop.
        ScreenLoader.ShowOverlay(boutique: true);
        ScreenLoader.HideOverlay();
        Assert.False(MyClickRaycaster.EnabledOverlay);

        ScreenLoader.HideOverlay(boutique: true);
        Assert.True(MyClickRaycaster.EnabledOverlay);
    }

    [Fact]
    public void An_overlay_holds_every_press_at_once_but_is_seen_only_when_the_answer_takes_a_while()
    {
        using var stage = new Stage();
        stage.Add(ScreenLoader.Create(1));
        // The second round proves that the delay starts afresh and that the overlay does not
        // reappear at full strength.
        for (var question = 0; question < 2; question++)
        {
            ScreenLoader.ShowOverlay();
            Assert.False(MyClickRaycaster.EnabledOverlay);
            // Clicks are held from the first moment, but the overlay is still invisible after 0.1
            // seconds and fully visible after 0.6.
            Assert.Equal(0, stage.Advance(0.1f).Find("waiting")!.Look.Alpha);
            Assert.Equal(1, stage.Advance(0.5f).Find("waiting")!.Look.Alpha);
            ScreenLoader.HideOverlay();
        }
    }

    [Fact]
    public void A_dialogue_is_answered_while_the_loading_screen_and_every_overlay_are_up()
    {
        using var stage = new Stage();
        stage.Add(new SceneObject { ScreenLoader.Create(1), DialogManager.Create(9) });
        ScreenLoader.ShowLoader();
        ScreenLoader.ShowOverlayTransparent();
        var reply = false;
        NativeDialogs.AfficheDialog("title", "text", "ok", () => reply = true, forceAffichage: true);
        stage.Advance(1);

        // A touch at the button's place has to pass whatever lies above it; calling the handler
        // would not show that.
        Touch(stage, ((Element)stage.Find("dialog")!.GetBelow<Clickable>()!.Owner).Center);
        Assert.True(reply);
    }

    [Fact]
    public void Every_sound_tune_card_and_pot_is_there()
    {
        LogIn();
        // The value none has no sound by design and is left out. A failure names the first value
        // without a clip.
        Assert.DoesNotContain(Enum.GetValues<_IDSon>(), sound => sound != _IDSon.none && SoundManager.GetClip(sound) is null);
        Assert.DoesNotContain(Enum.GetValues<_IDMusic>(), tune => tune != _IDMusic.none && Sounds.Get(SoundManager.GetTune(tune)) is null);

        // Gathers the names of pictures from the game's own lists, so a new fruit or mushroom is
        // checked without a change here. The fagnons are tried with the ids 0 to 39, and pots only
        // with values above 0.
        string[] images =
        [
            .. ParamsJeu.params_fruits.Select(fruit => HelperImagesFruits.GetSpriteCarteFruit(fruit.no_fruit)),
            .. ParamsJeu.liste_champis.Select(mushroom => HelperImagesChampis.GetSpriteCarteChampi(mushroom.num)),
            .. ParamsJeu.liste_champis.Select(mushroom => HelperImagesChampis.GetSpriteFondCarteChampi(mushroom.num)),
            .. Enumerable.Range(0, 40).SelectMany(id => new[]
            {
                HelperImageFagnons.GetFagnonFond(id)!,
                HelperImageFagnons.GetFagnonIcone(id)!,
            }),
            .. Enum.GetValues<TypePot>().Where(pot => pot > 0).Select(HelperImagesPots.GetSpriteImagePot),
        ];
        Assert.DoesNotContain(images, image => !Pictures.Exists(image));
    }

    /// <summary>
    /// Time passes between press and release and again afterwards, so that the stage handles each
    /// of them in a step of its own.
    /// </summary>
    private static void Touch(Stage stage, Vector2 point)
    {
        Input.Press(point);
        stage.Advance(0.1f);
        Input.Release(point);
        stage.Advance(0.1f);
    }
}
