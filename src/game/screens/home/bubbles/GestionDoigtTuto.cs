using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>The one finger that guides a new player. Whoever shows it gives a name, and only that name hides it again.</summary>
public sealed class GestionDoigtTuto : Component
{
    private (string Id, SceneObject Parent, Vector2 Position, float Scale, bool FromAbove)? request;
    private Finger? finger;
    private string? asker;
    private bool Hiding;

    public static GestionDoigtTuto? Instance { get; private set; }

    /// <summary>The name of the finger on the screen; null for none.</summary>
    public static string? Asker => Instance is { finger.IsDestroyed: false } manager ? manager.asker : null;

    /// <summary>On the screen, or about to be.</summary>
    public static bool HasDoigtTuto => Asker is not null || Instance?.request is not null;

    /// <summary>Shows the finger, in place of the one that is shown or awaited.</summary>
    /// <param name="position">What it points at, in pixels from the middle of <paramref name="parent"/>.</param>
    /// <param name="fromAbove">It comes from above: for what lies low on the screen.</param>
    public static void AfficherDoigtTuto(
        string id, SceneObject parent, Vector2 position = default, float scale = 1, float delay = 0, bool fromAbove = false)
    {
        if (Instance is not { } manager) return;

        manager.request = (id, parent, position, scale, fromAbove);
        manager.Cancel(manager.DoAffiche);
        if (delay > 0) manager.After(delay, manager.DoAffiche);
        else manager.DoAffiche();
    }

    public static void MasquerDoigtTuto(string id)
    {
        if (Instance is not { } manager) return;

        if (manager.request?.Id == id) manager.request = null;
        if (Asker == id && !manager.Hiding) manager.Hide(manager.finger!);
    }

    protected override void OnCreate() => Instance = this;

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }

    private void DoAffiche()
    {
        if (request is not var (id, parent, position, size, fromAbove)) return;

        request = null;
        if (parent.IsDestroyed) return;

        // The finger is a child of what it points at, and may have been destroyed with it.
        if (!finger.IsAlive()) finger = new() { Active = false };
        asker = id;
        Hiding = false;
        finger.KillTweens();
        finger.Fond.KillTweens();
        parent.Add(finger);
        finger.Position = position;
        finger.Play(fromAbove ? Finger.DoigtHome : Finger.DoigtDeck);
        if (finger.Active) finger.Scale = new(size);
        else
        {
            finger.Fond.Alpha = 0;
            finger.PopIn(size, 0.2f);
        }

        finger.Fond.FadeTo(1, 0.8f);
    }

    private void Hide(Finger shown)
    {
        Hiding = true;
        shown.KillTweens();
        shown.Fond.KillTweens();
        shown.ScaleTo(0, 0.2f, Ease.InBack);
        shown.Fond.FadeTo(0, 0.2f).Then(() =>
        {
            asker = null;
            Hiding = false;
            shown.Active = false;
        });
    }

    /// <summary>A glove that taps on a light.</summary>
    private sealed class Finger : Element
    {
        /// <summary>How far the finger is turned, in degrees, when it comes from above and from below.</summary>
        public const float DoigtHome = 160, DoigtDeck = 25;

        private readonly Element arm = new("arm");

        public Finger() : base("finger")
        {
            var glove = new Image("icons/finger") { Pivot = new(0.35f, 0.97f), Y = -26 };
            glove.Add(new Sway { Period = 0.8f, Travel = new(0, 22) });
            IgnoresPointer = true;
            this.With(Fond, arm.With(glove)).Add(new SortGroup { Order = 100 });
        }

        public Image Fond { get; } = Frames.Halo(240, Palette.Sun);

        public void Play(float angle) => arm.Rotation = angle;
    }
}
