/*
 * Plays the two lessons on a stage, with a Pupil who reads the pages and follows the hand, and
 * checks what the lesson allows at each moment. Tests that follow a lesson to its end go through
 * PagesJusquALaVictoire, which steps until the match stops, collects the pages that open and
 * demands three stars. Tests that need to act themselves let the pupil lead up to a given page or
 * hand position, then destroy it so that nothing but the test touches the stage. Much of what they
 * read is static match state, so it has to be read while that lesson is the one being shown.
 */
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Hud;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using static Pellomar.Game.Match.Flow.TutoPopUp;

namespace Pellomar.Tests.Game.Match;

/// <summary>Both lessons, played with the pointer.</summary>
public sealed class LeconsTests : AEcran
{
    [Fact]
    public void The_first_lesson_leads_who_follows_its_hand_through_every_page_to_a_quick_victory()
    {
        Montrer(() => Lessons.Teach(0, new()));

        // The list fixes the order of the pages as well as their number, since each one is noted
        // when it opens.
        Assert.Equal([Page.JouerTesCartes, Page.TP, Page.Defense, Page.Nectar, Page.Champi], PagesJusquALaVictoire());
        Assert.All(GestionSpells.Slots.Take(2), champi => Assert.True(champi.LastUsed > 0));
    }

    [Fact]
    public void So_does_the_second()
    {
        Montrer(() => Lessons.Teach(1, new()));

        // The pages are collected from here on, so the empty list below says that none opens
        // between the closing words and the victory.
        Jusqua(() => TutoMyrtilleParlante.Replique == Textes.TutoFin, auPlus: 90);
        Assert.Empty(PagesJusquALaVictoire());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Who_throws_cards_about_without_reading_comes_to_the_end_too(int lecon)
    {
        Montrer(() => Lessons.Teach(lecon, new() { Reading = 0, Restless = true }));

        // The result is dropped on purpose: the helper itself fails if the match does not stop in
        // time or ends without three stars.
        PagesJusquALaVictoire();
    }

    [Fact]
    public void A_lesson_broken_off_on_its_last_page_begins_again_like_new()
    {
        Montrer(() => Lessons.Teach(0, new() { Reading = 0.2f }));
        Jusqua(() => Ouverte == Page.Champi, auPlus: 150);

        // An empty scene in between takes the first lesson down halfway. The flags checked below
        // are static and outlive the scene, so the second start has to put them back itself.
        Montrer(static () => new());
        Montrer(() => Lessons.Teach(0, new() { Reading = 0.2f }));

        Assert.Equal((true, false, false), (GestionSpells.Slot1!.CantUseForTutorage, FiniNectar, PartieController.StopAIS));
        Assert.Equal(5, PagesJusquALaVictoire().Count);
    }

    [Fact]
    public void Clock_fighters_and_nectar_wait_while_a_page_is_read()
    {
        var eleve = new Pupil { Reading = 0.2f };
        Montrer(() => Lessons.Teach(0, eleve));
        Jusqua(() => Ouverte == Page.TP);
        // Without the pupil nobody turns the page, so it stays open for the five seconds below.
        eleve.Destroy();
        PartieController._quantityElixir = 2;
        var avant = Etat();

        Stage.Advance(5);
        Assert.Equal(avant, Etat());

        Toucher("suite");
        Stage.Advance(2);
        // The values are compared pair by pair, so a single one that stays still after the page is
        // closed fails the test.
        Assert.All(avant.Zip(Etat()), paire => Assert.NotEqual(paire.First, paire.Second));

        // The last fighter's distance stands for all movement, which needs at least one unit on
        // the player's side at this point.
        static double[] Etat() =>
            [MultiplayerEventsManager.TempEcoule, PartieController._quantityElixir, ControllerCombat.UnitsJ1[^1].DistanceParcourueX];
    }

    [Fact]
    public void Only_the_card_that_is_asked_for_is_played_and_it_lands_where_the_lesson_wants_it()
    {
        var eleve = new Pupil { Reading = 0.2f };
        Montrer(() => Lessons.Teach(0, eleve));
        Jusqua(() => TutoMain.id == 1);
        eleve.Destroy();

        Assert.Equal(Refus.AutreCarte, GestionnaireStacks.Jouer(1, Floor.bottom, 2));
        Assert.Equal(Refus.PasChezLAdversaire, GestionnaireStacks.Jouer(0, Floor.up, 2));
        // Neither refusal may move the lesson on: the stack number and the hand's id are still
        // those from before the two attempts.
        Assert.Equal((0, 1), (GestionnaireStacks.BlockForNum, TutoMain.id));

        Assert.Equal(Refus.Aucun, GestionnaireStacks.Jouer(0, Floor.bottom, 2));
        // The card was played at 2 but its fighter stands at 8.07, so the lesson's own place wins
        // over the one asked for.
        Assert.Equal(8.07f, ControllerCombat.UnitsJ1[^1].DistanceParcourueX, 0.02f);
    }

    [Fact]
    public void Why_a_card_is_refused_is_read_above_the_queens_bubble()
    {
        var eleve = new Pupil { Reading = 0.2f };
        Montrer(() => Lessons.Teach(1, eleve));
        var plaque = Stage.Add(AffichageInfos.Creer(1020)).GetBelow<Image>()!;
        Jusqua(() => MyrtilleBordure.Texte == Textes.TutoTarte && TutoMain.id == 1, auPlus: 90);
        eleve.Destroy();
        Stage.Advance(0.5f);

        // Drag works with pointer positions, so the spot on the upper floor is first turned from
        // world into screen coordinates.
        var chezLAdversaire = Camera.Main!.WorldToScreen(MapController.GetPositionSpawn(true, Floor.up) + new Vector2(6, 0.5f));
        Stage.Drag(PartieView.Instance!.Main!.Cartes[0].WorldPosition, chezLAdversaire, 10);

        Assert.Equal(Textes.DeposeChezToi, plaque.GetBelow<Label>()!.Text);
        var bulle = (Element)Stage.Find("lecons")!.Find("guide/bulle")!;
        // The place is checked anew at each step until the queen's line is gone, because either
        // element may move meanwhile.
        while (MyrtilleBordure.Texte is not null)
        {
            Assert.True(plaque.ToWorld(new(0, plaque.Rect.Top)).Y > bulle.ToWorld(new(0, bulle.Rect.Bottom)).Y);
            Stage.Step();
        }
    }

    /// <summary>
    /// The hints are places counted from 1, with -1 for none. In the first row place 1 was shown
    /// last, so 2 follows. In the third, 4 and 56 are passed over and place 3 is the sole choice,
    /// so it comes back although it was the last one. In the fourth nothing is left.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 3, 2, 30 }, 1, 2)]
    [InlineData(new[] { 4, 56, 2, 30 }, -1, 3)]
    [InlineData(new[] { 4, 56, 2, 4 }, 3, 3)]
    [InlineData(new[] { 4, 56, 56, 4 }, 2, -1)]
    public void A_hint_shows_a_card_that_attacks_and_another_one_than_last_time(int[] main, int derniere, int montree) =>
        Assert.Equal(montree, PartieController.ChoisirLIndice(main, derniere));

    private List<Page> PagesJusquALaVictoire()
    {
        List<Page> lues = [];
        Jusqua(auPlus: 180, condition: () =>
        {
            // The condition doubles as the recorder. Comparing with the last entry notes a page
            // once, however many steps it stays open.
            if (Ouverte != Page.Aucune && Ouverte != lues.LastOrDefault()) lues.Add(Ouverte);
            return PartieController.Stop;
        });
        Assert.Equal(3, PartieController.StarP1);
        return lues;
    }
}
