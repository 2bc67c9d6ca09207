/*
 * Draws one closed pot as a halo, a picture, a layer of sparks and a puff, added in that order.
 * Montrer chooses the pot and remembers it in montre, so that asking for the same one again
 * changes nothing. Surgir, Rebondir and Pouf then animate what Montrer has set. Cacher shrinks the
 * picture to nothing but leaves montre alone, so Surgir or Rebondir has to bring the pot back, not
 * Montrer.
 */
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>A closed pot on show, in the light and the sparks of its kind.</summary>
public sealed class PotEnVitrine : Element
{
    private static readonly ParticleStyle fumee = new("effets/bouffee-1")
    {
        Burst = 9,
        Life = (0.35f, 0.55f),
        Speed = (3, 6),
        Drag = 6,
        Area = new(0.6f),
        Scale = (0.6f, 1),
        Rotation = (0, 360),
        Sizes = [0.6f, 1, 0.9f, 0],
    };

    private readonly Image halo, pot;
    private readonly Element effets = new("effets");
    private readonly Particles Poufpouf = Eclats.Creer(fumee);
    private (TypePot Type, bool Promis)? montre;

    public PotEnVitrine(float taille) : base("pot")
    {
        Size = new(taille);
        halo = Cadres.Halo(taille * 1.35f, Palette.Soleil);
        pot = Icones.Creer("", taille);
        pot.Look.FlashColor = Palette.VertSapin;
        effets.Scale = new(taille / 500);
        Poufpouf.Scale *= taille / 260;
        this.Avec(halo, pot, effets, Poufpouf);
    }

    /// <param name="promis">Only its shadow: it is the one to come.</param>
    public PotEnVitrine Montrer(TypePot type, bool promis = false)
    {
        if (montre == (type, promis)) return this;

        montre = (type, promis);
        pot.Active = type > TypePot.NONE;
        halo.Active = pot.Active && !promis;
        // The sparks go before any early return, so that an empty place, a shadow or a type
        // without Effluve keeps none from the pot before.
        effets.Vider();
        if (!pot.Active) return this;

        pot.Source = HelperImagesPots.GetSpriteImagePot(type);
        pot.Look.Flash = promis ? 1 : 0;
        if (promis) return this;

        var allure = AllureDuPot.De(type);
        halo.Tint = allure.Rosace ?? Palette.HaloOr;
        if (allure.Effluve is not { } effluve) return this;

        var etincelles = Eclats.Creer(effluve with { Scale = (0.5f, 1) });
        etincelles.PlaysAtOnce = true;
        effets.Add(etincelles);
        return this;
    }

    public void Cacher()
    {
        pot.KillTweens();
        pot.Scale = default;
        Poufpouf.Clear();
    }

    /// <summary>Hops out of nothing.</summary>
    public void Surgir()
    {
        Cacher();
        pot.Y = -8;
        pot.ScaleTo(1, 0.3f, Ease.OutBackBy(1.85f));
        // Up and down take 0.1 + 0.14 = 0.24, less than the 0.3 of the growth: the pot lands while
        // it is still settling to its size.
        new Sequence(pot).Add(pot.MoveYTo(50, 0.1f, Ease.OutQuad)).Add(pot.MoveYTo(0, 0.14f, Ease.InQuad)).Start();
    }

    public void Rebondir()
    {
        pot.KillTweens();
        pot.Y = 0;
        pot.Scale = Vector2.One;
        new Sequence(pot).Add(pot.ScaleTo(1.15f, 0.185f, Ease.OutQuad)).Add(pot.ScaleTo(1, 0.15f, Ease.OutBack)).Start();
    }

    public void Pouf() => Poufpouf.Play();
}
