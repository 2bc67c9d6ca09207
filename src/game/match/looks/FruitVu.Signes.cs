/*
 * Shows the signs of a fighter's own trick, from aiming and freezing to a burst or a bolt. The
 * frozen picture, the gauge and the microphone are built on first use, kept in fields and reused.
 * One-shot effects are played on Etage, the floor's object, and not on the figure. Preparer calls
 * OublierSignes when a new life begins, and OnLateUpdate calls PrendreCorps to end the
 * half-transparent spell that EffectCanSpawn may have begun.
 */
using Pellomar.Game.Match.Fight;
using static Pellomar.Engine.Channel;

namespace Pellomar.Game.Match.Looks;

// The signs by which the player reads a fighter's own trick.
public partial class FruitVu
{
    /// <summary>A drawing bent further than that, in degrees, comes apart.</summary>
    private const float pointageMax = 65;

    private static readonly Effet rayonDetresse = Appel("rayon-detresse", duree: 3.5f, battements: 7);
    private static readonly Effet appelFoudre = Appel("appel-foudre", duree: 2.5f, battements: 12);

    /// <summary>
    /// The constructor sets both from apparence.Pointage: null means that the body, or a part of
    /// it, takes no share of the aim.
    /// </summary>
    private readonly SceneObject? axe;
    private readonly SceneObject? tourelle;
    private Sprite? BaseImage;
    private CadranNectar? cadran;
    private LueurDeMicro? micro;

    /// <summary>The height of the ground that it has left.</summary>
    private float? decollage;

    /// <summary>Half transparent, until it has finished spawning.</summary>
    private bool pale;

    private void PrendreCorps()
    {
        if (!pale || Ia.Actual_State == Abs_IA.State.Spawning) return;

        pale = false;
        Corps.Look.Alpha = 1;
    }

    public void Orienter(float angle)
    {
        // The bend is shared between body and turret. With a share of 0.4 for the body, an angle
        // of 80 is cut to 65, then split into 26 and 39.
        if (apparence.Pointage is not { } pointage) return;

        angle = Math.Clamp(angle, -pointageMax, pointageMax);
        axe?.Rotation = angle * pointage.Corps;
        tourelle?.Rotation = angle * (1 - pointage.Corps);
    }

    public void Figer(bool fige)
    {
        // Thawing a fighter that was never frozen builds no picture. The puppet and its shadow are
        // hidden while the still one stands in for them.
        if (fige && BaseImage is null) Corps.Add(BaseImage = new Sprite(dessin, "figé"));
        BaseImage?.Active = fige;
        Corps.Tout.Active = !fige;
        Corps.Ombre?.Active = !fige;
    }

    /// <summary>
    /// Altitude is counted from here: left at 1 and now at 3, it is 2 up, and PoserAuSol lowers the
    /// shadow by as much.
    /// </summary>
    public void Decoller() => decollage = Owner.Y;

    public void TenirBoomerang(bool enMain) => Corps.Boomerang?.Active = enMain;

    public void Resister() => Effets.Bouclier.Jouer(Etage, Milieu);

    public void Eclair(Abs_IA cible)
    {
        var (de, vers) = (Milieu, cible.Owner.WorldPosition + new Vector2(0, 0.7f));
        // One drawing is laid midway, turned and stretched to join both ends: a gap of 6 gives a
        // length scale of 2, and 0.1 is the least.
        var rayon = Effets.Rayon.Jouer(Etage, (de + vers) / 2);
        rayon.Rotation = Abs_Projectile.Cap(de, vers);
        rayon.Scale = new(Math.Max(0.1f, Vector2.Distance(de, vers) / 3), 0.9f);
        Effets.Impact.Jouer(Etage, vers, 1.1f, null, "effets/impact-bleu");
    }

    public void Explo(float devant, float taille)
    {
        var place = Owner.WorldPosition + new Vector2(Sens * devant, 0);
        Effets.Explosion.Jouer(Etage, place + new Vector2(0, 0.7f), taille * 0.45f, miroir: Ia._isRight);
        Effets.Onde.Jouer(Etage, place, taille * 0.4f);
    }

    public void MonElixir(float? part)
    {
        // A null part never builds the gauge, so OublierSignes can pass null to any fighter.
        if (cadran is null && part is not null) figure.Add(cadran = new() { Position = new(-1.15f, Corps.Hauteur * 0.6f) });
        cadran?.Montrer(part, Ia._isLeft ? bleu : rouge, Sens);
    }

    public void NectarPlusUn()
    {
        var plusUn = new SceneObject("nectar +1")
        {
            new SceneObject("goutte") { Scale = new(0.65f), Contents = { new Sprite("ui/nectar-goutte"), new Label("+1", 52) } },
            new SortGroup { Order = Plans.Mots, AmongAll = true },
        };
        Etage.Add(plusUn);
        // Placed before the tweens, because the rise is reckoned from the Y that this gives. It
        // shrinks from 1.2 to 1.35 seconds, and is destroyed only after that.
        plusUn.WorldPosition = Owner.WorldPosition + new Vector2(-Sens, 1.1f);
        plusUn.Scale = default;
        plusUn.ScaleTo(0.85f, 0.55f, Ease.OutBack);
        plusUn.MoveYTo(plusUn.Y + 1.75f, 1.25f, Ease.OutQuad);
        plusUn.ScaleTo(0, 0.15f, Ease.InBack).After(1.2f);
        plusUn.Destroy(after: 1.5f);
    }

    public void Micro(float charge)
    {
        // The front arm carries it, so the bust must have a part named "bras-avant".
        if (micro is null) Corps.Buste.Find("bras-avant")!.Add(micro = new() { Position = new(0.41f, 0.34f) });
        micro.Montrer(charge);
    }

    public void RayonDetresse() => rayonDetresse.Jouer(Etage, figure.ToWorld(new Vector2(0.95f, 1.4f)), 0.8f, miroir: Ia._isRight);

    public void FoudreZeusFX() => appelFoudre.Jouer(Etage, figure.ToWorld(new Vector2(1.1f, 1.9f)), 0.75f, miroir: Ia._isRight);

    private void OublierSignes()
    {
        pale = false;
        decollage = null;
        // A balloon let go at the last death may still be rising.
        maBall?.Destroy();
        maBall = null;
        Orienter(0);
        MonElixir(null);
        if (BaseImage is not null) Figer(false);
    }

    /// <summary>A signal to the sky: it shoots up, flickers, and fades.</summary>
    private static Effet Appel(string image, float duree, int battements) => new(duree)
    {
        Images = ["effets/" + image],
        Geste = new("", duree)
        {
            { image, ScaleY, (0, 0), (0.06f, 1.15f), (0.1f, 1) },
            { image, ScaleX, Gestuelle.Battre(battements, 1, 0.86f) },
            { image, Alpha, (0.55f, 1), (0.85f, 0) },
        },
    };
}
