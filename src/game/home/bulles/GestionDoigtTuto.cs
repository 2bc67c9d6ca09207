using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>The one finger that guides a new player. Whoever shows it gives a name, and only that name hides it again.</summary>
public sealed class GestionDoigtTuto : Component
{
    private (string Id, SceneObject Parent, Vector2 Position, float Taille, bool DEnHaut)? demande;
    private Doigt? doigt;
    private string? asker;
    private bool Hiding;

    public static GestionDoigtTuto? Instance { get; private set; }

    /// <summary>The name of the finger on the screen; null for none.</summary>
    public static string? Asker => Instance is { doigt.IsDestroyed: false } gestion ? gestion.asker : null;

    /// <summary>On the screen, or about to be.</summary>
    public static bool HasDoigtTuto => Asker is not null || Instance?.demande is not null;

    /// <summary>Takes the place of the finger before, shown or awaited.</summary>
    /// <param name="position">What it points at, in pixels from the middle of <paramref name="parent"/>.</param>
    /// <param name="dEnHaut">It comes from above: for what lies low on the screen.</param>
    public static void AfficherDoigtTuto(
        string id, SceneObject parent, Vector2 position = default, float scale = 1, float delay = 0, bool dEnHaut = false)
    {
        if (Instance is not { } gestion) return;

        gestion.demande = (id, parent, position, scale, dEnHaut);
        gestion.Cancel(gestion.DoAffiche);
        if (delay > 0) gestion.After(delay, gestion.DoAffiche);
        else gestion.DoAffiche();
    }

    public static void MasquerDoigtTuto(string id)
    {
        if (Instance is not { } gestion) return;

        if (gestion.demande?.Id == id) gestion.demande = null;
        if (Asker == id && !gestion.Hiding) gestion.Cacher(gestion.doigt!);
    }

    protected override void OnCreate() => Instance = this;

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }

    private void DoAffiche()
    {
        if (demande is not var (id, parent, position, taille, dEnHaut)) return;

        demande = null;
        if (parent.IsDestroyed) return;

        // The finger is a child of what it points at, and may have been destroyed with it.
        if (!doigt.IsAlive()) doigt = new() { Active = false };
        asker = id;
        Hiding = false;
        doigt.KillTweens();
        doigt.Fond.KillTweens();
        parent.Add(doigt);
        doigt.Position = position;
        doigt.Jouer(dEnHaut ? Doigt.DoigtHome : Doigt.DoigtDeck);
        if (doigt.Active) doigt.Scale = new(taille);
        else
        {
            doigt.Fond.Alpha = 0;
            doigt.Jaillir(taille, 0.2f);
        }

        doigt.Fond.FadeTo(1, 0.8f);
    }

    private void Cacher(Doigt montre)
    {
        Hiding = true;
        montre.KillTweens();
        montre.Fond.KillTweens();
        montre.ScaleTo(0, 0.2f, Ease.InBack);
        montre.Fond.FadeTo(0, 0.2f).Then(() =>
        {
            asker = null;
            Hiding = false;
            montre.Active = false;
        });
    }

    /// <summary>A glove that taps on a light.</summary>
    private sealed class Doigt : Element
    {
        /// <summary>Its turn in degrees, from above and from below.</summary>
        public const float DoigtHome = 160, DoigtDeck = 25;

        private readonly Element bras = new("bras");

        public Doigt() : base("doigt")
        {
            var gant = new Image("icones/doigt") { Pivot = new(0.35f, 0.97f), Y = -26 };
            gant.Add(new Bercement { Periode = 0.8f, Trajet = new(0, 22) });
            IsOutOfReach = true;
            this.Avec(Fond, bras.Avec(gant)).Add(new SortGroup { Order = 100 });
        }

        public Image Fond { get; } = Cadres.Halo(240, Palette.Soleil);

        public void Jouer(float geste) => bras.Rotation = geste;
    }
}
