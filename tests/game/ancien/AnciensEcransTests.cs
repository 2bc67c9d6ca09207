/*
 * Tries the remaining screens of the older home one by one: clan, launch and mail forms, warning,
 * pots, backgrounds and the mushroom bed. Montrer puts a scene on the stage and gives it 1.5
 * seconds to settle; then the tests fill fields found by Champ, click, and read the visible texts,
 * the server or the state of the game. One test needs no screen and checks a server info value
 * alone.
 */
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Ancien;
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;
using Pellomar.Tests.Game.Home;

namespace Pellomar.Tests.Game.Ancien;

public class AnciensEcransTests : AlAccueil
{
    /// <summary>
    /// A name of 20 letters is accepted and one of 21 is not; a description of 9 is refused even
    /// with a name of 5.
    /// </summary>
    [Theory]
    [InlineData(4, 10, false)]
    [InlineData(5, 9, false)]
    [InlineData(21, 60, false)]
    [InlineData(20, 60, true)]
    public void The_clan_form_founds_a_clan_if_both_texts_fit(int nom, int description, bool fonde)
    {
        Montrer(OlderScreens.AncienFormulaireDeClan());
        Champ(Textes.ChampNom).Texte = new('a', nom);
        Champ(Textes.ChampDescription).Texte = new('b', description);
        Champ(Textes.ChampCoupes).Texte = "7";

        Stage.Click("OK");

        Assert.Equal(fonde, Serveur.Read(joueur => joueur.Clan > 0));
        Assert.Equal(!fonde, Stage.ReadTexts().Contains("OK"));
        // The 7 typed for the cups does not stay either: a refused form shows 100 there.
        if (!fonde) Assert.Equal("100", Champ(Textes.ChampCoupes).Texte);
    }

    [Fact]
    public void The_clan_form_tells_of_a_refusal()
    {
        Montrer(OlderScreens.AncienFormulaireDeClan());
        // Set once the form is up. With a negative clan number the server answers that a request
        // is already waiting, and the form closes on that message.
        Serveur.Change(joueur => joueur.Clan = -int.MaxValue);
        Champ(Textes.ChampNom).Texte = "Jam Jars";
        Champ(Textes.ChampDescription).Texte = "We stick together.";

        Stage.Click("OK");

        Assert.DoesNotContain(Textes.FonderUnClanAncien, Stage.ReadTexts());
        Assert.Contains(Stage.ReadTexts(), texte => texte.StartsWith("Demande de clan en attente", StringComparison.Ordinal));
    }

    [Fact]
    public void The_older_home_is_swiped_shares_and_leads_to_its_shop()
    {
        Montrer(OlderScreens.AncienAccueil());

        // Drags from 90% to 10% of the width at mid-height, which turns the page to the one with
        // the share button.
        Stage.Drag(Screen.Size * new Vector2(0.9f, 0.5f), Screen.Size * new Vector2(0.1f, 0.5f)).Advance(1).Click(Textes.EssayerLePartage);
        Assert.StartsWith("texte du message a partager", Clipboard.Text, StringComparison.Ordinal);

        Stage.Click(Stage.FindVisible("gemmes").GetBelow<Bouton>()!);
        Assert.Equal(AbsPageHomeSprite.Boutique, MenuView.Instance!.page_actu);
    }

    [Theory]
    [InlineData("Play anyway", true, AbsPageHomeSprite.Combat)]
    [InlineData("Upgrade", false, AbsPageHomeSprite.Deck)]
    public void The_warning_about_cards_is_left_only_by_a_choice(string choix, bool lance, int page)
    {
        Montrer(BattlePage.CartesAAmeliorer());

        // The tap outside comes first and must leave the warning open, or the choice could not be
        // clicked afterwards.
        CliquerACote().Click(choix, 0.1f);

        Assert.Equal((lance, page), (Lanceur.EnLancement, MenuViewSprite.PageActu));
    }

    [Fact]
    public void The_free_pots_button_shakes_until_its_pot_is_opened()
    {
        Montrer(OlderScreens.AnciensBoutonsDePot());
        var bouton = Stage.Root.GetBelow<HomeCombatFreePot>()!;
        Assert.True(bouton.Shaking);

        Stage.Click((Element)bouton.Owner, 4);

        Assert.False(bouton.Shaking);
    }

    [Fact]
    public void The_ground_goes_round_and_outlasts_its_scene()
    {
        var scene = OlderScreens.AncienFond();
        Montrer(scene);
        // Clicks Nombre + 1 times, a full round and one more: with 5 backgrounds, six clicks lead
        // from index 0 to 1. The scene built afterwards must still show that one.
        for (var i = 0; i <= AbsPageHomeSprite.Nombre; i++) Stage.Click(Textes.AutreDecor);

        scene.DestroyNow();
        Montrer(scene = OlderScreens.AncienFond());

        Assert.Equal(PagesDeLAccueil.Fonds[1], scene.GetBelow<ChangeFond>()!.Owner.Source);
    }

    [Fact]
    public void The_launch_form_holds_the_home_until_it_launches()
    {
        Montrer(OlderScreens.AncienLancement());
        Champ("Port").Texte = "7777";
        // Clicks on the home are shut off while the form is open.
        Assert.False(MyClickRaycaster.Ouvert);

        // No time passes after the click, so the launch must be under way at once.
        Stage.Click("OK", 0);

        Assert.Equal(7777, FormulaireLancementPartieMultiplay.PORT);
        Assert.True(Lanceur.EnLancement);
    }

    [Fact]
    public void A_letter_of_the_debug_form_is_in_the_mail_sheet()
    {
        Montrer(OlderScreens.AncienEnvoi());
        Champ(Textes.ChampSujet).Texte = "Weeds";
        Champ(Textes.ChampMessage).Texte = "They are everywhere.";
        Stage.Click("OK");

        // Without its pop-up the call shows no mail sheet. Once CreerPopUp has made one, the same
        // call shows the letter.
        Assert.DoesNotContain(Textes.Courrier, Ouvrir(GestionFicheMessagerie.AfficherFicheMessagerie).ReadTexts());
        RefPopUpsHome.CreerPopUp<GestionFicheMessagerie>();
        Assert.Contains("They are everywhere.", Ouvrir(GestionFicheMessagerie.AfficherFicheMessagerie).ReadTexts());
    }

    [Theory]
    [InlineData(2, 2)]
    [InlineData(300, 255)]
    [InlineData(-1, 255)]
    public void A_count_of_players_is_one_byte(int joueurs, int garde)
    {
        var info = new A2SServerInfo();

        // Counts outside the byte's range become 255; cutting 300 down to its low byte would give
        // 44.
        info.SetPlayers(joueurs);

        Assert.Equal(garde, info._Data.Players);
    }

    [Fact]
    public void The_slots_of_the_bed_ripen_one_after_the_other_and_only_ripe_ones_open_the_menu()
    {
        Montrer(OlderScreens.AncienPotager());
        var potager = GestionStacks.instance!;

        // Slot 2 is not ripe yet, so the menu stays closed.
        Stage.Click("slot J1 2");
        Assert.False(potager.StateSlot);

        // Slot 1 is ripe and opens the menu; choosing a mushroom plants it there and closes the
        // menu again.
        Stage.Click("slot J1 1").Click("champi 5");
        Assert.Equal((1, 1, false), (potager.indexSlot, potager.NbChampisDispos, potager.StateSlot));

        Stage.Advance(58);
        // Leaves out slots 0 and 1: after 58 seconds slots 2 and 3 have ripened and slot 4 still
        // waits.
        Assert.Equal([SlotState.dispo, SlotState.dispo, SlotState.waiting], potager.SlotsJ1.Skip(2).Select(slot => slot.MonEtat));
    }

    [Fact]
    public void A_planted_mushroom_gives_drops_until_it_withers()
    {
        Montrer(OlderScreens.AncienPotager());
        var slot = GestionStacks.instance!.SlotsJ1[0];

        Stage.Click("slot J1 0").Click("champi 2", 2);
        Assert.Equal(SlotState.full, slot.MonEtat);
        Assert.NotNull(Stage.Root.GetBelow<Goutte>());

        // By now the mushroom has withered: its slot is free again and no drop is left on the
        // stage.
        Stage.Advance(22);
        Assert.Equal(SlotState.dispo, slot.MonEtat);
        Assert.Null(Stage.Root.GetBelow<Goutte>());
    }

    private void Montrer(SceneObject scene)
    {
        Stage.Add(scene);
        Stage.Advance(1.5f);
    }

    /// <summary>
    /// Finds a field by its caption, as in "champ Port"; the cast fails if that name belongs to
    /// another kind of element.
    /// </summary>
    private Champ Champ(string legende) => (Champ)Stage.FindVisible($"champ {legende}");
}
