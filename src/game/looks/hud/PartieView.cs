using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;

namespace Pellomar.Game.Hud;

/// <summary>What the player sees around the battlefield. It looks at the match by itself: without a view a match runs all the same.</summary>
public sealed partial class PartieView : AbsView
{
    public static PartieView? Instance { get; private set; }

    /// <summary>The cards to play; null in a replay.</summary>
    public required PlayerHand? Hand { get; init; }
    public required JaugeElixir JaugeA { get; init; }
    public required OpponentTabs EncartChampis { get; init; }
    public required RepositionnementCote Zones { get; init; }

    /// <summary>The layer where stars fly.</summary>
    public required Element Sky { get; init; }

    public required WonStars StarsJ1 { get; init; }
    public required WonStars StarsJ2 { get; init; }

    /// <summary>Brings the cards into the hand; they stay locked until the countdown is over.</summary>
    public static void StartPartiePlayFX() => Instance?.Owner.Add(new GoLancement { Hand = Instance.Hand });

    /// <summary>Brings the cards into the hand of a match that was joined late, without a countdown.</summary>
    public static void PopStackStartPartie() => Instance?.Hand?.PopStackStartPartie();

    /// <summary>A fighter of this player's side (true) has made a unit of nectar: it glows in the bar.</summary>
    public static void DoGlowPampi(bool isleft)
    {
        if (isleft) Instance?.JaugeA.DoGlowPampi();
    }

    /// <summary>
    /// A star flies from a fallen tower to its place above: 2, 1, 0 for this player's, in the order they are won, 3, 4, 5 for the
    /// opponent's.
    /// </summary>
    public static void LanceLetoile(int id, Vector2 world)
    {
        if (id is < 0 or > 5 || Instance is not { } view) return;

        var goal = id < 3 ? view.StarsJ1.Stars[2 - id] : view.StarsJ2.Stars[id - 3];
        var star = new StarFromFruit { Position = view.Sky.FromBattlefield(world + new Vector2(0, 0.5f)) };
        view.Sky.Add(star);
        star.Fly(view.Sky.ToLocal(goal.WorldPosition));
    }

    public static void HideUiTitre()
    {
        if (Instance?.Zones is not { } zones) return;

        foreach (var zone in (SceneObject[])[zones.ZoneTitre, zones.ZoneBasse, zones.PodiumStacks, Instance.JaugeA.Owner])
            zone.Look.Alpha = 0;
        zones.FondBas.Y = -750;
    }

    /// <summary>Shows the panel, then what stands on it, the cards, and last the nectar, while the camera comes down.</summary>
    public static void ShowUiTitre()
    {
        if (Instance?.Zones is not { } zones) return;

        zones.FondBas.MoveYTo(0, 0.3f, Ease.OutBackBy(0.85f)).After(1.4f);
        foreach (var zone in (Element[])[zones.ZoneTitre, zones.ZoneBasse, zones.PodiumStacks]) zone.FadeAllTo(1, 0.35f).After(2);
        Instance.JaugeA.Owner.FadeAllTo(1, 0.35f).After(3.95f);
        Instance.Hand?.AffichageStacksInit();
    }

    // One card in each frame: the shutters must not stutter.
    public override IEnumerator<Wait> PrepareView()
    {
        var cards = ParamsPartie.PartiesAdversaire.Concat(ParamsPartie.PartiesClient).SelectMany(player => player.deck?.fruits ?? []);
        foreach (var progress in RessourcesLoader.PreloadAssetsCombat(cards.Select(card => card.num)))
        {
            Progress = progress;
            yield return Wait.Frame;
        }

        IsDone = true;
    }

    public override void StartView()
    {
        MultiplayerEventsManager.SendStartPartie();
        if (!GameController.Instance.IsAlive()) LancementPartieClient.StartAlone();
    }

    public override void ResolutionChanged() => Zones.OnResolutionChanged();

    protected override void OnCreate()
    {
        Instance = this;
        GameController.OnViewAwake(this);
    }

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }
}
