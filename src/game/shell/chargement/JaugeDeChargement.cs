/*
 * Draws the gauge from ScreenLoader.Progress. Suivi moves the shown value montre towards it frame
 * by frame, and Placer turns that value into the length of the juice and the place and turn of the
 * orange.
 */
namespace Pellomar.Game.Shell;

/// <summary>The gauge of the loading screen: it runs after what is done, and an orange rolls ahead of it.</summary>
public sealed class JaugeDeChargement : Element
{
    private const float bord = 20, rayon = 34, vide = 0.08f;

    private readonly Image jus = new("chargement/jauge-plein")
    {
        Fill = Fill.Sliced,
        Anchors = Align.Left,
        Pivot = Align.Left,
        Position = new(bord, 0),
    };
    private readonly Image orange = new("chargement/panier#orange") { Size = new(2 * rayon), Anchors = Align.Left, KeepsShape = true };
    private float montre;

    public JaugeDeChargement(float largeur) : base("jauge")
    {
        Size = new(largeur, 88);
        Add(new Image("chargement/jauge") { Fill = Fill.Sliced }.FillParent());
        Add(jus);
        Add(orange);
        Add(new Suivi());
        Placer();
    }

    private void Placer()
    {
        // The gauge never looks empty.
        var longueur = (vide + (1 - vide) * montre) * (Width - 2 * bord);
        // With a width of 560 the track is 520 long: an empty gauge gives 41.6, raised here to 48,
        // and a full one gives 520.
        jus.Size = new(MathF.Max(longueur, 48), 48);
        orange.Position = new(bord + longueur, 16);
        // Length over radius is the angle of rolling without slipping: 520 / 34 is about 15.3
        // radians, or 876 degrees.
        orange.Rotation = -longueur / rayon * (180 / MathF.PI);
    }

    private sealed class Suivi : Component<JaugeDeChargement>
    {
        protected override void OnEnable()
        {
            Owner.montre = 0;
            Owner.Placer();
        }

        protected override void OnUpdate()
        {
            var but = ScreenLoader.Progress;
            // Also returns when the target lies behind, so the gauge never runs backwards; only
            // OnEnable empties it.
            if (but - Owner.montre < 0.0005f) return;

            // The exponential makes the pace independent of the frame rate: about 63% of the gap
            // closes in 0.2 seconds.
            Owner.montre += (but - Owner.montre) * (1 - MathF.Exp(-5 * Time.UnscaledDelta));
            Owner.Placer();
        }
    }
}
