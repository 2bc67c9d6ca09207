using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Hud;

/// <summary>What the player sees around the battlefield. It looks at the match by itself: without a view a match runs all the same.</summary>
public sealed class PartieView : AbsView
{
    /// <summary>The countdown on the screen: cards come in, but may not be played yet.</summary>
    private const float avantLeDecompte = 0.5f, decompte = 1.2f;

    private const float attenteEtoile = 0.35f, trajetEtoile = EtoilesGagnees.Vol - attenteEtoile;

    public static PartieView? Instance { get; private set; }

    public required MainDuJoueur Main { get; init; }

    /// <summary>The layer where stars fly.</summary>
    public required Element Ciel { get; init; }

    public required EtoilesGagnees EtoilesJ1 { get; init; }
    public required EtoilesGagnees EtoilesJ2 { get; init; }
    public required ResultatUI ResultatJ1 { get; init; }
    public required ResultatUI ResultatJ2 { get; init; }

    /// <summary>The start of a match.</summary>
    public static void StartPartiePlayFX() => Instance?.Run(Instance.GoLancement());

    /// <summary>The hand of a match joined later.</summary>
    public static void PopStackStartPartie() => Instance?.Main.PopStackStartPartie();

    public static void AfficheResultat(bool joueur) => (joueur ? Instance?.ResultatJ1 : Instance?.ResultatJ2)?.CallResultat();

    /// <summary>
    /// A star flies from a fallen tower to its place above: 2, 1, 0 for this player's, in the order they are won, 3, 4, 5 for the
    /// opponent's.
    /// </summary>
    public static void LanceLetoile(int id, Vector2 monde)
    {
        if (id is < 0 or > 5 || Instance is not { } vue || Camera.Main is not { } camera) return;

        var but = id < 3 ? vue.EtoilesJ1.Etoiles[2 - id] : vue.EtoilesJ2.Etoiles[id - 3];
        vue.Voler(vue.Ciel.FromScreen(camera.WorldToScreen(monde + new Vector2(0, 0.5f))), vue.Ciel.ToLocal(but.WorldPosition));
    }

    // One card a frame: the shutters must not stumble.
    public override IEnumerator<Wait> PrepareView()
    {
        var cartes = ParamsPartie.PartiesAdversaire.Concat(ParamsPartie.PartiesClient).SelectMany(joueur => joueur.deck?.fruits ?? []);
        foreach (var part in RessourcesLoader.PreloadAssetsCombat(cartes.Select(carte => carte.num)))
        {
            Progress = part;
            yield return Wait.Frame;
        }

        IsDone = true;
    }

    public override void StartView()
    {
        MultiplayerEventsManager.SendStartPartie();
        if (!GameController.Instance.IsAlive()) LancementPartieClient.CommencerSeule();
    }

    protected override void OnCreate()
    {
        Instance = this;
        GameController.OnViewAwake(this);
    }

    protected override void OnDisable() => PartieController.Rounding = false;

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }

    private IEnumerator<Wait> GoLancement()
    {
        yield return Wait.For(avantLeDecompte);
        PartieController.Rounding = true;
        Main.PopStackStartPartie();
        yield return Wait.For(decompte);
        PartieController.Rounding = false;
    }

    private void Voler(Vector2 depart, Vector2 but)
    {
        var etoile = new Image("ui/etoile", "etoile en vol") { Size = new(60, 58), TakesInput = false, Position = depart, Scale = default };
        Ciel.Add(etoile);
        etoile.ScaleTo(1.8f, attenteEtoile, Ease.OutBack);
        etoile.MoveTo(but, trajetEtoile, Ease.InOutQuad).After(attenteEtoile);
        etoile.RotateTo(-720, trajetEtoile).After(attenteEtoile);
        etoile.ScaleTo(0.75f, trajetEtoile, Ease.InQuad).After(attenteEtoile).Then(() => Arriver(etoile));
    }

    private void Arriver(Image etoile)
    {
        var eclat = new Image("effets/rayons", "eclat") { Size = new(170), TakesInput = false, Position = etoile.Position, Scale = default };
        Ciel.Add(eclat);
        eclat.ScaleTo(1, 0.2f, Ease.OutQuad);
        eclat.RotateTo(40, 0.45f);
        eclat.FadeTo(0, 0.25f).After(0.2f).Then(eclat.Destroy);
        etoile.Destroy();
    }
}
