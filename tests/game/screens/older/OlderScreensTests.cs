/*
 * Exercises the smaller screens and forms of the older home one at a time. Show adds a sample
 * scene and lets 1.5 seconds pass, the test fills fields through FindField or clicks by caption,
 * and the result is read from the screen, from static state or from the server. Where a launch is
 * checked, the click waits for little or no time, so that the launch is caught while still under
 * way.
 */
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Older;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;
using Pellomar.Tests.Game.Screens.Home;

namespace Pellomar.Tests.Game.Screens.Older;

public class OlderScreensTests : AtHome
{
    /// <summary>
    /// Names of 4 and 21 letters and a description of 9 are refused, while 20 and 60 pass. A
    /// refused form stays open, and its cups read 100 instead of the 7 typed in.
    /// </summary>
    [Theory]
    [InlineData(4, 10, false)]
    [InlineData(5, 9, false)]
    [InlineData(21, 60, false)]
    [InlineData(20, 60, true)]
    public void The_clan_form_founds_a_clan_if_both_texts_fit(int name, int description, bool founds)
    {
        Show(OlderScreens.OlderClanForm());
        FindField(Texts.NameField).Text = new('a', name);
        FindField(Texts.DescriptionField).Text = new('b', description);
        FindField(Texts.CupsField).Text = "7";

        Stage.Click("OK");

        Assert.Equal(founds, Server.Read(player => player.Clan > 0));
        Assert.Equal(!founds, Stage.ReadTexts().Contains("OK"));
        if (!founds) Assert.Equal("100", FindField(Texts.CupsField).Text);
    }

    [Fact]
    public void The_clan_form_tells_of_a_refusal()
    {
        Show(OlderScreens.OlderClanForm());
        // A clan below zero is a request that waits, not a membership. It is set after the form
        // has opened, so the refusal comes in answer to OK. Unlike int.MinValue, this number can
        // be negated without overflow.
        Server.Change(player => player.Clan = -int.MaxValue);
        FindField(Texts.NameField).Text = "Jam Jars";
        FindField(Texts.DescriptionField).Text = "We stick together.";

        Stage.Click("OK");

        Assert.DoesNotContain(Texts.OldHomeNewClan, Stage.ReadTexts());
        Assert.Contains(Stage.ReadTexts(), text => text.StartsWith("Demande de clan en attente", StringComparison.Ordinal));
    }

    [Fact]
    public void The_older_home_is_swiped_shares_and_leads_to_its_shop()
    {
        Show(OlderScreens.OlderHomePage());

        Stage.Drag(Screen.Size * new Vector2(0.9f, 0.5f), Screen.Size * new Vector2(0.1f, 0.5f)).Advance(1).Click(Texts.TrySharing);
        Assert.StartsWith("texte du message a partager", Clipboard.Text, StringComparison.Ordinal);

        Stage.Click(Stage.FindVisible("gems").GetBelow<Button>()!);
        Assert.Equal(AbsPageHomeSprite.Boutique, MenuView.Instance!.page_actu);
    }

    [Theory]
    [InlineData("Play anyway", true, AbsPageHomeSprite.Battle)]
    [InlineData("Upgrade", false, AbsPageHomeSprite.Deck)]
    public void The_warning_about_cards_is_left_only_by_a_choice(string choice, bool isLaunched, int page)
    {
        Show(BattlePage.CardsToUpgrade());

        // The click beside must leave the warning open, or the choice would not be found.
        ClickBeside().Click(choice, 0.1f);

        Assert.Equal((isLaunched, page), (MatchLauncher.IsLaunching, MenuViewSprite.PageActu));
    }

    [Fact]
    public void The_free_pots_button_shakes_until_its_pot_is_opened()
    {
        Show(OlderScreens.OlderPotButtons());
        var button = Stage.Root.GetBelow<HomeCombatFreePot>()!;
        Assert.True(button.Shaking);

        Stage.Click((Element)button.Owner, 4);

        Assert.False(button.Shaking);
    }

    [Fact]
    public void The_ground_goes_round_and_outlasts_its_scene()
    {
        var scene = OlderScreens.OlderBackground();
        Show(scene);
        // The loop clicks once more than there are pages, so the choice goes round and ends on
        // entry 1. The next scene must take that entry up although the first one is destroyed.
        for (var i = 0; i <= AbsPageHomeSprite.PageCount; i++) Stage.Click(Texts.OtherScenery);

        scene.DestroyNow();
        Show(scene = OlderScreens.OlderBackground());

        Assert.Equal(HomePages.Backgrounds[1], scene.GetBelow<ChangeFond>()!.Owner.Source);
    }

    [Fact]
    public void The_launch_form_holds_the_home_until_it_launches()
    {
        Show(OlderScreens.OlderLaunch());
        FindField("Port").Text = "7777";
        Assert.False(MyClickRaycaster.IsOpen);

        Stage.Click("OK", 0);

        Assert.Equal(7777, FormulaireLancementPartieMultiplay.PORT);
        Assert.True(MatchLauncher.IsLaunching);
    }

    [Fact]
    public void A_letter_of_the_debug_form_is_in_the_mail_sheet()
    {
        Show(OlderScreens.OlderSending());
        FindField(Texts.SubjectField).Text = "Weeds";
        FindField(Texts.MessageField).Text = "They are everywhere.";
        Stage.Click("OK");

        Assert.DoesNotContain(Texts.Support, Open(GestionFicheMessagerie.AfficherFicheMessagerie).ReadTexts());
        // The sheet is created anew, so the letter must not depend on the one that was opened
        // before.
        RefPopUpsHome.CreerPopUp<GestionFicheMessagerie>();
        Assert.Contains("They are everywhere.", Open(GestionFicheMessagerie.AfficherFicheMessagerie).ReadTexts());
    }

    /// <summary>
    /// A plain cast to a byte would make 44 of 300; the count is held at 255 instead. Minus one
    /// gives 255 too, not zero.
    /// </summary>
    [Theory]
    [InlineData(2, 2)]
    [InlineData(300, 255)]
    [InlineData(-1, 255)]
    public void A_count_of_players_is_one_byte(int players, int kept)
    {
        var info = new A2SServerInfo();

        info.SetPlayers(players);

        Assert.Equal(kept, info._Data.Players);
    }

    [Fact]
    public void The_slots_of_the_bed_ripen_one_after_the_other_and_only_ripe_ones_open_the_menu()
    {
        Show(OlderScreens.OlderGarden());
        var mushroomBed = GestionStacks.instance!;

        // Slots 0 and 1 are ripe at the start, 2 is not. Planting in 1 closes the menu and leaves
        // NbChampisDispos at 1; after 58 more seconds 2 and 3 are ripe and 4 still waits.
        Stage.Click("slot J1 2");
        Assert.False(mushroomBed.StateSlot);

        Stage.Click("slot J1 1").Click("mushroom 5");
        Assert.Equal((1, 1, false), (mushroomBed.indexSlot, mushroomBed.NbChampisDispos, mushroomBed.StateSlot));

        Stage.Advance(58);
        Assert.Equal([SlotState.dispo, SlotState.dispo, SlotState.waiting], mushroomBed.SlotsJ1.Skip(2).Select(slot => slot.MonEtat));
    }

    [Fact]
    public void A_planted_mushroom_gives_drops_until_it_withers()
    {
        Show(OlderScreens.OlderGarden());
        var slot = GestionStacks.instance!.SlotsJ1[0];

        Stage.Click("slot J1 0").Click("mushroom 2", 2);
        Assert.Equal(SlotState.full, slot.MonEtat);
        Assert.NotNull(Stage.Root.GetBelow<Goutte>());

        // Some 24 seconds after planting the mushroom is gone, which frees its slot and leaves no
        // drop behind.
        Stage.Advance(22);
        Assert.Equal(SlotState.dispo, slot.MonEtat);
        Assert.Null(Stage.Root.GetBelow<Goutte>());
    }

    private void Show(SceneObject scene)
    {
        Stage.Add(scene);
        Stage.Advance(1.5f);
    }

    private Field FindField(string caption) => (Field)Stage.FindVisible($"field {caption}");
}
