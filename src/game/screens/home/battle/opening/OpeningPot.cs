using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>
/// The pot of an opening. Its place is the point on which it stands. It drops in, squashes, sheds its plant and grows a stem for each card.
/// </summary>
public sealed class OpeningPot : Element
{
    /// <summary>The point on which the pot stands in every drawing, and the scale at which it is shown here.</summary>
    private const float middle = 150, foot = 326, scale = 1.6f;

    private const float shadowOpacity = 0.5f, raysOpacity = 0.25f;
    private static readonly Vector2 stretched = new(0.71f, 1.07f), squashed = new(1.04f, 0.71f);

    private readonly Element body = new("body"), rim = new("edge");
    private readonly Image shadow = new Image("effects/shadow").OfSize(420, 70), rays = Icons.Create("effects/rays", 720);
    private readonly Image plant = new(), vase = new(), stem = new Image("opening/stem").At(Align.Bottom, 0, -24);
    private readonly Image medal = Icons.Create("", 130).At(Align.Center, 0, 96);
    private readonly Label number = TextPresets.White(size: Theme.PlayText).At(Align.Center, 0, 100);
    private readonly EffetPotSpecial effect = new EffetPotSpecial().At(Align.Center, 0, 150);
    private readonly Particles leaves = RewardParticles.Create(RewardParticles.Leaves);
    private Particles? vapor;

    public OpeningPot() : base("pot")
    {
        rays.Y = 150;
        rim.With(new Image("opening/earth"), stem, leaves);
        this.With(rays, shadow, body.With(effect, rim, plant, vase, medal, number));
    }

    /// <summary>Takes on the look of a kind of pot, still invisible.</summary>
    public void Prepare(TypePot type, PotStyle look)
    {
        var drawing = HelperImagesPots.GetSpriteImagePot(type);
        Freeze();
        PlacePart(plant, $"{drawing}#plant");
        PlacePart(vase, $"{drawing}#pot");
        rim.Y = plant.Y;
        plant.Scale = Vector2.One;
        plant.Alpha = 1;
        body.Look.Alpha = 0;
        shadow.KillTweens();
        shadow.Alpha = 0;
        SetMark("", null);
        CutStem();

        effect.SetColor(look.Halo);
        rays.Active = look.RaysColor is not null;
        rays.Tint = look.RaysColor ?? Palette.White;
        vapor?.Destroy();
        vapor = look.Vapor is null ? null : RewardParticles.Create(look.Vapor);
        if (vapor is not null) rim.Add(vapor);
        SetShining(false);
    }

    /// <summary>Marks the pot: a clan's with its tier, a champion's with its badge.</summary>
    public void SetMark(string text, string? image)
    {
        number.Text = text;
        medal.Active = image is not null;
        if (image is not null) medal.Source = image;
    }

    public void SetShining(bool yes)
    {
        rays.Alpha = yes ? raysOpacity : 0;
        if (!yes) vapor?.Stop();
        else vapor?.Play();
    }

    public IEnumerator<Wait> Fall()
    {
        body.Position = new(140, -70);
        body.Scale = new(0.6f);
        body.FadeAllTo(1, 0.1f);
        body.ScaleTo(1, 0.15f);
        yield return body.MoveTo(new Vector2(70, 280), 0.15f);

        shadow.FadeTo(shadowOpacity, 0.15f);
        body.ScaleTo(new Vector2(0.91f, 0.88f), 0.15f);
        yield return body.MoveTo(Vector2.Zero, 0.15f);
    }

    /// <summary>Stretches and squashes before a reward comes out. The first time, that bursts the plant on the pot.</summary>
    public IEnumerator<Wait> PushOut()
    {
        yield return body.ScaleTo(stretched, 0.2f);
        yield return body.ScaleTo(squashed, 0.15f);

        if (plant.Alpha > 0)
        {
            plant.ScaleTo(1.5f, 0.15f);
            plant.FadeTo(0, 0.15f);
            leaves.Play();
        }

        yield return body.ScaleTo(1, 0.15f);
    }

    public void Sprout()
    {
        stem.Scale = new(0.4f, 0);
        stem.ScaleTo(1, 0.4f, Ease.OutBack);
    }

    public void CutStem()
    {
        stem.KillTweens();
        stem.Scale = Vector2.Zero;
    }

    public Motion Squash()
    {
        shadow.FadeTo(0, 0.5f);
        return body.ScaleTo(squashed, 0.15f);
    }

    /// <summary>The pot leaves the ground, and its plant grows back.</summary>
    public Motion Leap()
    {
        plant.Scale = Vector2.Zero;
        plant.Alpha = 1;
        plant.ScaleTo(1, 0.5f, Ease.OutBack);
        return body.ScaleTo(stretched, 0.2f);
    }

    public void Relax() => body.ScaleTo(1, 0.2f);

    /// <summary>Ends every motion, and puts the pot at rest.</summary>
    public void Freeze(bool withPlant = false)
    {
        body.KillTweens();
        plant.KillTweens();
        body.Position = Vector2.Zero;
        body.Scale = plant.Scale = Vector2.One;
        body.Look.Alpha = 1;
        plant.Alpha = withPlant ? 1 : 0;
    }

    // Each part keeps its place in the drawing, and turns around its own pivot.
    private static void PlacePart(Image image, string part)
    {
        var drawing = Pictures.Get(part);
        var zone = drawing.Area;
        image.Source = part;
        image.Size = new Vector2(zone.Width, zone.Height) * scale;
        image.Pivot = new((drawing.Pivot.X - zone.Left) / zone.Width, (zone.Bottom - drawing.Pivot.Y) / zone.Height);
        image.Position = new Vector2(drawing.Pivot.X - middle, foot - drawing.Pivot.Y) * scale;
    }
}
