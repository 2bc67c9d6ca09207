/*
 * Plays a training match through the pointer and checks what dragging, touching and waiting do to
 * the hand, the nectar and the field. The constructor loads the scene and runs past the countdown,
 * so each test starts with a playable hand, and Dispose clears the static match state for the next
 * one. Most gestures go through Glisser, which drags a card to a screen point computed by Ecran.
 * Venus then tells which fighters have come.
 */
using Pellomar.App;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Hud;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Tests.Game.Match;

/// <summary>A training match as the player sees it, played with the pointer.</summary>
public sealed class MainTests : Modeles, IDisposable
{
    private readonly Stage stage = new();

    public MainTests()
    {
        // Parameters and wiring have to be in place before the scene is loaded, as the match is
        // built from them.
        ParamsPartie.Reset();
        Wiring.Install();
        stage.Scenes.Load(TerrainDeJeu.Scene);
        // Shutters, countdown, and the camera's way down.
        stage.Advance(8);
        PartieController.isIA = false;
        // No unit of nectar comes in the middle of a gesture.
        PartieController.JaugeJ1.valueFantome = 0;
    }

    /// <summary>
    /// Being an explicit implementation, this method cannot be reached by its simple name, so the
    /// Dispose call at its end goes to the inherited one and does not recurse. The stage goes
    /// first, while the static state it uses is still there.
    /// </summary>
    void IDisposable.Dispose()
    {
        stage.Dispose();
        MultiplayerEventsManager.Reset();
        Costumier.EstLa = false;
        Dispose();
    }

    [Theory]
    [InlineData(3.3f)]
    [InlineData(9)]
    public void A_card_dropped_on_the_own_floor_brings_its_fighter_under_the_finger(float x)
    {
        // All three are read before the drag, because playing the card replaces it in the hand and
        // spends its nectar.
        var (carte, suivante, nectar) = (MesStacks.Main[1]!, MesStacks.Suivante, PartieController._quantityElixir);
        var doigt = Ecran(Floor.bottom, x);
        Glisser(1, doigt);

        var fruit = Venus.Last();
        Assert.Equal((carte.StackFruit.num, Floor.bottom), (fruit.NumFruit, fruit.FloorFruit));
        var ici = Camera.Main!.WorldToScreen(fruit.Owner.WorldPosition);
        // The fighter may stand one pixel left of the finger at most, and to the right up to 0.65
        // of a fourteenth of the width, about 50 pixels on a screen 1080 wide.
        Assert.InRange(ici.X - doigt.X, -1, 0.65f * Screen.Width / 14);
        Assert.Equal(nectar - carte.Price, PartieController._quantityElixir);
        Assert.Same(suivante, MesStacks.Main[1]);
        // The hand's slot is filled by the card that was next, and the played one goes to the end
        // of the queue.
        Assert.Same(carte, MesStacks.MaListedeStacksAVenir.Last());
    }

    [Fact]
    public void Refused_on_the_other_floor_a_card_stays_raised_and_the_next_touch_of_the_field_plays_it()
    {
        Glisser(2, Ecran(Floor.up, 4));
        Assert.Empty(Venus);
        Assert.Equal(2, PartieView.Instance!.Main!.CardSelected);

        var doigt = Ecran(Floor.bottom, 8);
        // The finger goes straight to the field without touching the card again, so the fighter
        // can only come from the selection that survived the refusal.
        stage.MovePointer(doigt.X, doigt.Y).Press().Advance(0.2f).Release().Advance(0.2f);
        Assert.NotEmpty(Venus);
        Assert.Equal(-1, PartieView.Instance.Main.CardSelected);
    }

    [Fact]
    public void A_card_that_is_held_when_another_window_takes_the_focus_goes_back_and_no_later_click_plays_it()
    {
        var (carte, doigt) = (PartieView.Instance!.Main!.Cartes[1].WorldPosition, Ecran(Floor.bottom, 6));
        // The focus is lost between press and release, so the card is still held at that moment.
        // The release follows only after the card has gone back.
        stage.MovePointer(carte.X, carte.Y).Press().MovePointer(doigt.X, doigt.Y).Advance(0.2f).TellFocus(false);
        stage.Advance(0.5f);
        Assert.Equal(-1, PartieView.Instance.Main.CardSelected);

        stage.Release().Click(doigt.X, doigt.Y).Advance(0.5f);
        Assert.Empty(Venus);
    }

    [Fact]
    public void A_card_that_lacks_a_little_nectar_waits_for_it_and_the_hand_with_it()
    {
        LaisserTomberTropTot();
        Glisser(1, Ecran(Floor.bottom, 6));
        Assert.Empty(Venus);

        stage.Advance(0.6f);
        // The fighter must be of the first card, which now stands last in the queue, and not of
        // the second one dragged meanwhile. This check passes on an empty field too, hence the
        // next one.
        Assert.All(Venus, fruit => Assert.Equal(MesStacks.MaListedeStacksAVenir.Last().StackFruit.num, fruit.NumFruit));
        Assert.NotEmpty(Venus);
    }

    [Fact]
    public void A_card_whose_nectar_freezes_while_it_waits_gives_the_hand_back()
    {
        LaisserTomberTropTot();
        // The freeze outlasts the 2.5 seconds waited below, so the missing nectar cannot arrive
        // and the waiting card has to be given up.
        PartieController.JaugeJ1._freezeElixir = 10;
        stage.Advance(2.5f);

        Assert.Empty(Venus);
        Assert.True(PartieView.Instance!.Main!.PeutJouer);
    }

    [Fact]
    public void What_the_opponent_has_comes_into_sight_though_the_nectar_rises_meanwhile()
    {
        while (!PartieController.etatencart) stage.Step();

        for (var nectar = 0; nectar < 8; nectar++)
        {
            // The opponent's nectar changes every quarter of a second, eight times in all, so a
            // display that began its fade again at each change would not reach full opacity.
            PartieController._quantityElixirJ2 = nectar;
            stage.Advance(0.25f);
        }

        var infos = PartieView.Instance!.EncartChampis.InfoJ2;
        Assert.Equal(3, infos.Count);
        Assert.All(infos, static info => Assert.Equal(1, info.Look.Alpha));
    }

    [Fact]
    public void While_the_link_lags_neither_cards_nor_mushrooms_answer()
    {
        PartieController.CanPlay = false;

        Glisser(0, Ecran(Floor.bottom, 6));
        GestionSpells.Slot1!.Toucher();

        Assert.Empty(Venus);
        Assert.Equal(0, GestionSpells.Slot1.LastUsed);
    }

    [Fact]
    public void Too_dear_a_card_is_not_played()
    {
        // The gauge starts from nothing with 1000 where the helper below passes 1 /
        // ParamNectar.normal, so the price stays out of reach for the three seconds.
        PartieController.JaugeJ1.Preparer(0, 1000);
        Glisser(0, Ecran(Floor.bottom, 6));
        stage.Advance(3);
        Assert.Empty(Venus);
    }

    [Fact]
    public void The_result_waits_on_the_field_until_the_player_goes_on()
    {
        Assert.Contains(Textes.MatchDEntrainementSortie, stage.ReadTexts());
        // Three stars for the player end the match. The win is recorded at once, while the rewards
        // stay hidden for twelve seconds, until the button is clicked.
        for (var i = 0; i < 3; i++) GestionStars.AddStarTo(true);
        Assert.Equal(1, LancementPartieClient._lastPartieGagne);

        stage.Advance(12);
        Assert.DoesNotContain(Textes.MatchDEntrainementSortie, stage.ReadTexts());
        Assert.False(stage.Find("recompenses")!.Active);

        var continuer = stage.Find("continuer")!.WorldPosition;
        stage.Click(continuer.X, continuer.Y).Advance(8);

        Assert.True(stage.Find("recompenses")!.Active);
    }

    /// <summary>
    /// Towers are units too and are left out. The query is lazy and runs anew at each use, so it
    /// shows the field as it is then.
    /// </summary>
    private static IEnumerable<Abs_IA> Venus => ControllerCombat.UnitsJ1.Where(ia => !ia.IsTower);

    /// <summary>
    /// The distance x is counted from the player's own spawn point on either floor, and the result
    /// is in screen coordinates as the pointer needs them.
    /// </summary>
    private static Vector2 Ecran(Floor voie, float x) =>
        Camera.Main!.WorldToScreen(MapController.GetPositionSpawn(true, voie) + new Vector2(x, 0.5f));

    /// <summary>The first card, 0.3 short of its price: three quarters of a second.</summary>
    private void LaisserTomberTropTot()
    {
        // For a price of 4 the gauge starts at 3 and is let run to 3.7 before the card is dropped.
        PartieController.JaugeJ1.Preparer(MesStacks.Main[0]!.Price - 1, 1 / ParamNectar.normal);
        while (PartieController.JaugeJ1.Completion < 0.7f) stage.Step();
        Glisser(0, Ecran(Floor.bottom, 6));
    }

    private void Glisser(int place, Vector2 ou)
    {
        var carte = PartieView.Instance!.Main!.Cartes[place];
        stage.Drag(carte.WorldPosition, ou);
        // The short wait lets the drop take effect before the caller looks at the field.
        stage.Advance(0.2f);
    }
}
