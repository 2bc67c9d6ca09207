/*
 * Gives a shot its picture and particle trace, and plays its start, flight and burst. Habiller
 * looks the shot's name up in a table, builds the parts and adds them with this component to the
 * shot's object. Partir then resets the picture for each flight, OnUpdate spins it, Eclater plays
 * the burst, and Finir leaves the trace behind in the parent until Reattach fetches it. The object
 * is used again after that, so whatever a flight changes must be set back by Partir or Reattach.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Match.Looks;

/// <summary>A shot as one sees it: its picture, the trace it leaves, and how it bursts.</summary>
public sealed class TirVu : Component, ITirVu
{
    /// <summary>
    /// These styles are shared by all shots that name them. The upper end of Life also decides how
    /// long Finir keeps the trace away from its shot.
    /// </summary>
    private static readonly ParticleStyle trait = new("effets/halo")
    {
        Rate = 30, Life = 0.22f, Scale = (0.22f, 0.28f), Sizes = [1, 0], Colors = [Palette.BlancLeger, Palette.BlancTransparent],
    };

    private static readonly ParticleStyle fumee = new("effets/bouffee-1")
    {
        Rate = 18, Life = (0.3f, 0.5f), Speed = (0, 0.4f), Scale = (0.35f, 0.55f), Rotation = (0, 360), Sizes = [0.5f, 1, 0.9f],
        Colors = [Palette.BlancVoile, Palette.BlancTransparent],
    };

    private static readonly ParticleStyle feu = new("effets/flamme")
    {
        Rate = 20, Life = (0.2f, 0.35f), Speed = (0, 0.5f), Scale = (0.35f, 0.55f), Rotation = (0, 360), Sizes = [1, 0],
    };

    private static readonly ParticleStyle paillettes = new("effets/etincelle")
    {
        Rate = 18, Life = (0.3f, 0.55f), Speed = (0, 0.7f), Scale = (0.7f, 1.2f), Rotation = (0, 90), Sizes = [1, 0],
    };

    /// <summary>
    /// What flies for each kind of shot, how large, what it leaves behind, and the colour of its splash; none for those that explode.
    /// </summary>
    private static readonly Dictionary<string, (string Image, float Taille, ParticleStyle Trace, SKColor? Jus, float Tour)> looks = new()
    {
        ["Tour_1"] = ("fleche", 1, trait, null, 0),
        ["Tour_2"] = ("obus", 0.75f, fumee, null, -500),
        ["Banane"] = ("fleche", 0.95f, trait, null, 0),
        ["Tarte"] = ("tarte", 0.85f, trait, Palette.CremeClaire, -420),
        ["Princesse"] = ("noyau", 0.8f, paillettes, Palette.RoseClair, 0),
        ["Abricot"] = ("etoile", 0.8f, paillettes, Palette.Jaune, -540),
        ["Abricot_Crapaud"] = ("bulle", 1, paillettes, Palette.Poison, 0),
        ["Citron_Ete"] = ("goutte-citron", 0.8f, trait, Palette.Citron, 0),
        ["Citron_Hiver"] = ("boule-de-glace", 0.8f, trait, Palette.Givre, 0),
        ["Fraisette"] = ("graine", 1, trait, Palette.Fraise, 0),
        ["Tir_Peche"] = ("noyau", 0.9f, trait, Palette.Peche, 0),
        ["Cassis"] = ("graine", 0.9f, trait, Palette.Cassis, 0),
        ["Cerise"] = ("goutte-poison", 0.8f, trait, Palette.Poison, 0),
        ["Portee"] = ("note", 0.9f, paillettes, Palette.Mauve, 0),
        ["Myrtille"] = ("coeur", 0.7f, paillettes, Palette.RoseClair, 0),
        ["Myrtille_Volante"] = ("coeur", 0.7f, paillettes, Palette.RoseClair, 0),
        ["Carotte"] = ("fusee", 0.9f, fumee, null, 0),
        ["Carotte_Mortier"] = ("carotte", 0.9f, fumee, null, 0),
        ["Fireball"] = ("boule-de-feu", 0.95f, feu, null, 0),
        ["Fireball_NoRota"] = ("boule-de-feu", 0.95f, feu, null, 0),
        ["Foudre"] = ("eclair", 1.1f, paillettes, Palette.Soleil, 0),
        ["Bombe"] = ("bombe-de-cactus", 1, fumee, null, 0),
        ["Melon"] = ("obus", 0.9f, fumee, null, 0),
    };

    private readonly Sprite image;
    private readonly Particles trace;
    /// <summary>
    /// Null lets Eclater choose the burst by the picture instead.
    /// </summary>
    private readonly SKColor? jus;
    /// <summary>
    /// Degrees per second; at -540 a shot makes one and a half turns each second, and 0 leaves the
    /// rotation alone.
    /// </summary>
    private readonly float tour;

    private TirVu(Sprite image, Particles trace, SKColor? jus, float tour)
    {
        this.image = image;
        this.trace = trace;
        this.jus = jus;
        this.tour = tour;
    }

    /// <summary>
    /// The name must be a key of the table, or the lookup throws. Partir looks up Owner.Name in the
    /// same way, so the object's own name must be a key too.
    /// </summary>
    public static void Habiller(SceneObject tir, string nom)
    {
        var look = looks[nom];
        var image = new Sprite("tirs/" + look.Image, "image") { Scale = new(look.Taille), Order = 1 };
        var trace = new Particles(look.Trace, "trace");
        tir.Add(trace);
        tir.Add(image);
        // The group lifts the whole shot above the fighters around 0 and keeps it below the
        // effects; inside it, the picture's Order of 1 puts it over its trace.
        tir.Add(new SortGroup { Order = Plans.Tirs });
        // The projectile component must already be on the object here, otherwise the notes are not
        // added.
        if (tir.Get<Projectile_Framboise>() is not null) tir.Add(new FxNotes());
        tir.Add(new TirVu(image, trace, look.Jus, look.Tour));
    }

    public void Partir()
    {
        // The spin of the last flight would otherwise carry over into this one.
        image.Rotation = 0;
        Get<FxNotes>()?.Partir();
        Sortir(Owner.Name);
    }

    /// <summary>Fire swells on its way; a rocket grows out of its tube, and a shell comes out of the mortar black with soot.</summary>
    private void Sortir(string nom)
    {
        var taille = looks[nom].Taille;
        // Tweens left from an earlier flight would go on pulling at the scale and tint set below.
        image.KillTweens();
        if (nom is "Fireball" or "Fireball_NoRota")
        {
            // Set from the table and not from the current scale, so repeated flights do not add
            // up: 0.95 starts at 0.76 and swells to 1.14.
            image.Scale = new(taille * 0.8f);
            image.ScaleTo(image.Scale * 1.5f, 0.35f).After(0.07f);
        }
        else if (nom is "Carotte" or "Carotte_Mortier")
        {
            image.Scale = default;
            image.ScaleTo(taille, 0.05f).After(0.02f);
        }

        if (nom != "Carotte_Mortier") return;

        image.Tint = SKColors.Black;
        image.TintTo(SKColors.White, 0.28f, Ease.OutQuad).After(0.05f);
    }

    /// <summary>Its trace stays in the air until it has faded, and is back long before the shot is used again.</summary>
    public void Finir()
    {
        Get<FxNotes>()?.Finir();
        trace.Stop();
        // Moved out to the parent, the trace no longer follows the shot. It also leaves the shot's
        // sort group, so it needs the order of the shots itself.
        trace.SetParent(Owner.Parent, keepWorld: true);
        trace.Order = Plans.Tirs;
        // The wait is the longest life a particle of this style can have, for instance 0.5 seconds
        // for smoke.
        After(trace.Style.Life.To, Reattach);
    }

    private void Reattach()
    {
        // Undoes what Finir changed: the place is taken relative to the shot again, and Order 0
        // puts the trace back under the picture.
        trace.SetParent(Owner, keepWorld: false);
        trace.Position = Vector2.Zero;
        trace.Rotation = 0;
        trace.Scale = Vector2.One;
        trace.Order = 0;
    }

    /// <summary>Those that explode are seen by their blast.</summary>
    public void Eclater()
    {
        // A splash colour comes first. Without one, arrows and shells are told apart by their
        // picture, so these strings must match the names in the table; other pictures, such as the
        // rocket or the fireball, play nothing here.
        if (jus is { } couleur) Effets.Jus.Jouer(Owner.Parent!, Owner.WorldPosition, 0.55f, couleur);
        else if (image.Source == "tirs/fleche") Effets.Impact.Jouer(Owner.Parent!, Owner.WorldPosition, 0.7f);
        else if (image.Source == "tirs/obus") Effets.Souffle.Jouer(Owner.Parent!, Owner.WorldPosition, 0.7f);
    }

    protected override void OnUpdate()
    {
        if (tour != 0) image.Rotation += tour * Time.Delta;
    }
}
