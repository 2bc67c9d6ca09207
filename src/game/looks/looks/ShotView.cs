/*
 * Gives a shot its picture, its particle trail and its burst, all taken from a table by the shot's
 * name. AddTo builds the children and attaches the component. Launch then readies the picture for
 * a flight, OnUpdate spins it, Burst plays the effect of the hit, and Finish leaves the trail
 * behind to fade. A shot can fly again, so each Launch has to undo what the last flight changed,
 * and the trail has to be back on its owner by then.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Looks;

/// <summary>A shot as one sees it: its picture, the trace it leaves, and how it bursts.</summary>
public sealed class ShotView : Component, IShotView
{
    /// <summary>
    /// At 30 a second and 0.22 seconds each, six or seven of them are in the air at once, shrinking
    /// to nothing.
    /// </summary>
    private static readonly ParticleStyle streak = new("effects/glow")
    {
        Rate = 30, Life = 0.22f, Scale = (0.22f, 0.28f), Sizes = [1, 0], Colors = [Palette.FaintWhite, Palette.TransparentWhite],
    };

    private static readonly ParticleStyle smoke = new("effects/puff-1")
    {
        Rate = 18, Life = (0.3f, 0.5f), Speed = (0, 0.4f), Scale = (0.35f, 0.55f), Rotation = (0, 360), Sizes = [0.5f, 1, 0.9f],
        Colors = [Palette.HazyWhite, Palette.TransparentWhite],
    };

    private static readonly ParticleStyle fire = new("effects/flame")
    {
        Rate = 20, Life = (0.2f, 0.35f), Speed = (0, 0.5f), Scale = (0.35f, 0.55f), Rotation = (0, 360), Sizes = [1, 0],
    };

    private static readonly ParticleStyle glitter = new("effects/spark")
    {
        Rate = 18, Life = (0.3f, 0.55f), Speed = (0, 0.7f), Scale = (0.7f, 1.2f), Rotation = (0, 90), Sizes = [1, 0],
    };

    /// <summary>
    /// What flies for each kind of shot, how large, what it leaves behind, and the colour of its splash; none for those that explode.
    /// </summary>
    private static readonly Dictionary<string, (string Image, float Size, ParticleStyle Trail, SKColor? SplashColor, float Turn)> styles = new()
    {
        ["Tower_1"] = ("arrow", 1, streak, null, 0),
        ["Tower_2"] = ("bomb", 0.75f, smoke, null, -500),
        ["Banane"] = ("arrow", 0.95f, streak, null, 0),
        ["Tarte"] = ("tart", 0.85f, streak, Palette.LightCream, -420),
        ["Princesse"] = ("fruit-stone", 0.8f, glitter, Palette.LightPink, 0),
        ["Abricot"] = ("star", 0.8f, glitter, Palette.Yellow, -540),
        ["Abricot_Crapaud"] = ("bubble", 1, glitter, Palette.Poison, 0),
        ["Citron_Ete"] = ("lemon-drop", 0.8f, streak, Palette.Lemon, 0),
        ["Citron_Hiver"] = ("iceball", 0.8f, streak, Palette.Hoarfrost, 0),
        ["Fraisette"] = ("seed", 1, streak, Palette.Strawberry, 0),
        ["Tir_Peche"] = ("fruit-stone", 0.9f, streak, Palette.Peach, 0),
        ["Cassis"] = ("seed", 0.9f, streak, Palette.Blackcurrant, 0),
        ["Cerise"] = ("poison-drop", 0.8f, streak, Palette.Poison, 0),
        ["Song"] = ("note", 0.9f, glitter, Palette.Mauve, 0),
        ["Myrtille"] = ("heart", 0.7f, glitter, Palette.LightPink, 0),
        ["Myrtille_Volante"] = ("heart", 0.7f, glitter, Palette.LightPink, 0),
        ["Carotte"] = ("rocket", 0.9f, smoke, null, 0),
        ["Carotte_Mortier"] = ("carrot", 0.9f, smoke, null, 0),
        ["Fireball"] = ("fireball", 0.95f, fire, null, 0),
        ["Fireball_NoRota"] = ("fireball", 0.95f, fire, null, 0),
        ["Lightning"] = ("bolt", 1.1f, glitter, Palette.Sun, 0),
        ["Bomb"] = ("cactus-bomb", 1, smoke, null, 0),
        ["Melon"] = ("bomb", 0.9f, smoke, null, 0),
    };

    private readonly Sprite image;
    private readonly Particles trail;
    private readonly SKColor? splashColor;
    /// <summary>
    /// Degrees a second, negative for clockwise: -540 makes one and a half turns.
    /// </summary>
    private readonly float turn;

    private ShotView(Sprite image, Particles trail, SKColor? splashColor, float turn)
    {
        this.image = image;
        this.trail = trail;
        this.splashColor = splashColor;
        this.turn = turn;
    }

    /// <summary>
    /// The name must be a key of the table, or the lookup throws. Launch looks up the owner's own
    /// name for its size, so that has to be a key as well.
    /// </summary>
    public static void AddTo(SceneObject shot, string name)
    {
        var style = styles[name];
        var image = new Sprite("shots/" + style.Image, "image") { Scale = new(style.Size), Order = 1 };
        var trail = new Particles(style.Trail, "trail");
        shot.Add(trail);
        shot.Add(image);
        shot.Add(new SortGroup { Order = DrawOrder.Shots });
        // The projectile component must already be on the shot here, or it gets no notes.
        if (shot.Get<Projectile_Framboise>() is not null) shot.Add(new FxNotes());
        shot.Add(new ShotView(image, trail, style.SplashColor, style.Turn));
    }

    public void Launch()
    {
        // Takes away the turn that OnUpdate added during an earlier flight.
        image.Rotation = 0;
        Get<FxNotes>()?.Begin();
        Emerge(Owner.Name);
    }

    /// <summary>Fire swells on its way; a rocket grows out of its tube, and a shell comes out of the mortar black with soot.</summary>
    private void Emerge(string name)
    {
        var size = styles[name].Size;
        // Tweens left from an earlier flight would go on changing the scale or tint set below.
        image.KillTweens();
        if (name is "Fireball" or "Fireball_NoRota")
        {
            image.Scale = new(size * 0.8f);
            // Ends at 1.2 times the size in the table, since it starts from 0.8 of it: for 0.95,
            // it grows from 0.76 to 1.14.
            image.ScaleTo(image.Scale * 1.5f, 0.35f).After(0.07f);
        }
        else if (name is "Carotte" or "Carotte_Mortier")
        {
            // Starts from nothing at each launch. Shots of other kinds keep the scale that AddTo
            // gave them, as nothing here changes it.
            image.Scale = default;
            image.ScaleTo(size, 0.05f).After(0.02f);
        }

        if (name != "Carotte_Mortier") return;

        image.Tint = SKColors.Black;
        image.TintTo(SKColors.White, 0.28f, Ease.OutQuad).After(0.05f);
    }

    /// <summary>Its trace stays in the air until it has faded, and is back long before the shot is used again.</summary>
    public void Finish()
    {
        Get<FxNotes>()?.Finish();
        trail.Stop();
        // Under the shot's parent, and at the same place in the world, the trail no longer moves
        // with the shot. It leaves the shot's sort group too, hence the order of its own.
        trail.SetParent(Owner.Parent, keepWorld: true);
        trail.Order = DrawOrder.Shots;
        // Waits for the longest life that a particle can have, such as 0.5 seconds for smoke, so
        // that the last one has gone before the trail moves.
        After(trail.Style.Life.To, Reattach);
    }

    private void Reattach()
    {
        // Puts the trail back as AddTo left it: at the shot's origin, unturned, and under the
        // picture, whose order is 1.
        trail.SetParent(Owner, keepWorld: false);
        trail.Position = Vector2.Zero;
        trail.Rotation = 0;
        trail.Scale = Vector2.One;
        trail.Order = 0;
    }

    /// <summary>Shows how it bursts. Shots that explode are seen by their blast.</summary>
    public void Burst()
    {
        // A splash colour comes first; without one, the picture decides. Rockets, carrots,
        // fireballs and cactus bombs match no case and show nothing here.
        if (splashColor is { } color) Effects.ShotSplash.Play(Owner.Parent!, Owner.WorldPosition, 0.55f, color);
        else if (image.Source == "shots/arrow") Effects.Impact.Play(Owner.Parent!, Owner.WorldPosition, 0.7f);
        else if (image.Source == "shots/bomb") Effects.Blast.Play(Owner.Parent!, Owner.WorldPosition, 0.7f);
    }

    protected override void OnUpdate()
    {
        if (turn != 0) image.Rotation += turn * Time.Delta;
    }
}
