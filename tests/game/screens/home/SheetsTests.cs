/*
 * Opens the home's sheets and checks how they answer, close, follow one another and shut out
 * clicks. Each test starts in a fresh home, and Open runs an action and waits 0.6 seconds, which
 * serves closing as well as opening. Three static states must agree afterwards: the number of
 * sheets in Abs_Fiche, the opened flag of each kind of sheet, and the gate for clicks in
 * MyClickRaycaster.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;

namespace Pellomar.Tests.Game.Screens.Home;

public sealed class SheetsTests : AtHome
{
    private const GestionFicheDialogue.colorBouton green = GestionFicheDialogue.colorBouton.vert;

    /// <summary>
    /// Callbacks write here, so one comparison shows which ran, in what order and how often.
    /// </summary>
    private readonly List<string> log = [];

    public SheetsTests() => EnterHome();

    /// <summary>
    /// A null button stands for a click beside the sheet, which counts as a no, just like the close
    /// button.
    /// </summary>
    [Theory]
    [InlineData("Go", true)]
    [InlineData("close", false)]
    [InlineData(null, false)]
    public void A_question_is_answered_once_whichever_way_it_closes(string? button, bool reply)
    {
        Open(() => GestionFicheDialogue.AfficherFicheDialogue("Title", "Sure?", "Go", yes => log.Add($"{yes}"), green));
        Assert.Equal((1, true), (Abs_Fiche.NbPopUps, HomeNavigation.CantCLickonItem));

        if (button is null) ClickBeside();
        else Stage.Click(button);

        Assert.Equal([$"{reply}"], log);
        Assert.Equal((0, false, true), (Abs_Fiche.NbPopUps, HomeNavigation.CantCLickonItem, MyClickRaycaster.IsOpen));
        Assert.DoesNotContain("Sure?", Stage.ReadTexts());
    }

    [Fact]
    public void A_sheet_is_in_order_in_its_first_picture()
    {
        using var renderer = new Renderer();
        // Open is avoided here, since its wait would hide a layout that only falls into place in
        // the second frame.
        GestionFicheDialogueDoubleChoix.AfficherFicheDialogue("Title", "First?", "Aye", "Nay", null, null);
        renderer.Capture(Stage, 0.1f).Dispose();
        var first = Places();
        Stage.Step();
        Assert.Equal(Places(), first);

        List<Vector2> Places() =>
            [.. Stage.Find(nameof(GestionFicheDialogueDoubleChoix))!.AllBelow<Element>().Select(element => element.Center)];
    }

    /// <summary>
    /// With a plain action, the button runs it and the sheet stays open. CloseFiche then runs the
    /// follow-up, and CloseFicheSansAfter leaves it out.
    /// </summary>
    [Theory]
    [InlineData(false, "button,closed")]
    [InlineData(true, "button")]
    public void A_button_that_only_acts_leaves_the_closing_to_its_caller(bool withoutFollowUp, string expected)
    {
        Open(() => GestionFicheDialogue.AfficherFicheDialogue(
            "", "Sure?", "Go", () => log.Add("button"), () => log.Add("closed"), green));
        Stage.Click("Go");
        Assert.True(GestionFicheDialogue.isOpened);

        Open(withoutFollowUp ? GestionFicheDialogue.CloseFicheSansAfter : GestionFicheDialogue.CloseFiche);
        Assert.Equal(expected, string.Join(',', log));
    }

    [Fact]
    public void An_open_dialogue_takes_new_words_and_answers_without_counting_twice()
    {
        Open(() => GestionFicheDialogueDoubleChoix.AfficherFicheDialogue("", "First?", "Aye", "Nay", () => log.Add("first"), null));
        // The second call reuses the open sheet: it replaces words and action, and the count stays
        // at 1.
        Open(() => GestionFicheDialogueDoubleChoix.AfficherFicheDialogue("", "Second?", "Aye", "Nay", () => log.Add("second"), null));
        Assert.Equal(1, Abs_Fiche.NbPopUps);

        // No wait between the clicks, so the second lands while the sheet is closing and must not
        // answer again.
        Stage.Click("Aye", thenWait: 0).Click("Aye");
        Assert.Equal(["second"], log);
    }

    [Fact]
    public void A_dialogue_that_does_not_reactivate_leaves_the_gate_to_its_caller()
    {
        // With NoReactive the sheet goes but clicks stay shut off, and the caller has to enable
        // them again.
        Open(() => GestionFicheDialogue.AfficherFicheDialogue("", "Buy?", "Go", null, green, NoReactive: true)).Click("Go");

        Assert.Equal((0, false), (Abs_Fiche.NbPopUps, MyClickRaycaster.Enabled));
    }

    [Fact]
    public void The_end_of_a_click_pause_opens_no_gate_that_somebody_else_holds()
    {
        Open(GestionFicheQuitterJeu.AfficherFicheValiderQuitter).Click(Texts.No, thenWait: 0.2f);
        // This falls within the pause that the click on No began, so the pause ends while the gate
        // is held by somebody else.
        MyClickRaycaster.Enabled = false;
        Stage.Advance(1).Click(Texts.Play);

        Assert.False(MyClickRaycaster.IsOpen || MenuViewSprite.Instance!.StopDoigtTutoBoutonPlay);
    }

    [Fact]
    public void Settings_lead_to_the_languages_and_back_under_one_veil()
    {
        Stage.Click("settings").Click("English", thenWait: 0);
        // Every frame of the change is checked, because a veil that vanished for just one would
        // flicker.
        for (var i = 0; i < 40; i++) Assert.True(Stage.Advance(Time.FrameDelta).Find("overlay")!.Active);
        Assert.Equal((false, true), (GestionFicheSettings.isOpened, GestionFicheChoixLangue.isOpened));

        ClickBeside();
        Assert.Equal((1, true), (Abs_Fiche.NbPopUps, GestionFicheSettings.isOpened));
    }

    [Fact]
    public void Erasing_all_sheets_drops_what_was_to_follow_them()
    {
        Open(GestionFicheChoixLangue.AfficherFicheChoixLangue);
        Abs_Fiche.CloseAndEraseAllFiches();
        // Closing the languages normally leads back to the settings; after the erasure it must
        // open nothing.
        Open(GestionFicheChoixLangue.CloseFiche);

        Assert.Equal((0, false), (Abs_Fiche.NbPopUps, GestionFicheSettings.isOpened));
    }

    [Fact]
    public void A_sheet_shields_header_and_bar_and_the_back_key_waits_for_it()
    {
        Stage.Click("settings");
        // The second sheet lies over the settings, and closing it leaves one, which must still
        // block header, bar and back key.
        Open(() => GestionFicheDialogueLongue.AfficherFicheDialogue("", "Words", "Fine")).Click("Fine");
        Stage.Click("gems").Click("nav 1").Press(Key.Back).Advance(0.6f);
        Assert.Equal((AbsPageHomeSprite.Battle, 1, false), (MenuViewSprite.PageActu, Abs_Fiche.NbPopUps, GestionFicheQuitterJeu.isOpened));

        Stage.Click("close").Press(Key.Back);
        Assert.True(GestionFicheQuitterJeu.isOpened);
    }

    [Fact]
    public void A_switch_of_the_settings_holds_at_once()
    {
        Stage.Click("settings").Click(Texts.On);

        // The click lands on the switch for music, and the preference changes while the sheet is
        // still open.
        Assert.Equal((true, false), (ParamClient.Pref_Son, ParamClient.Pref_Music));
        Assert.Contains(Texts.Off, Stage.ReadTexts());
    }
}
