/*
 * Tints the background for each reward and remembers which rarities a pot has shown. Preparer
 * forgets the last pot and returns to the common colour, StartParticules switches to the twinkles
 * of one rarity and notes it in vues, and ToutRappeler plays all the noted ones together. Without
 * Preparer between pots, the twinkles of the previous one would come back.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>The night behind an opening: its rays and its twinkles take the colour of each reward.</summary>
public sealed class FondDOuverture : Element
{
    private readonly Soleil rayons = new();
    private readonly Image halo = Cadres.Halo(1200);
    /// <summary>
    /// Looked up by index, so a rarity that reaches StartParticules without an entry here throws.
    /// </summary>
    private readonly Dictionary<TypeCarte, Particles> ambiances = new()
    {
        [TypeCarte.COMMON] = Eclats.Creer(Eclats.Ambiance(Palette.Ivoire, 5)),
        [TypeCarte.RARE] = Eclats.Creer(Eclats.Ambiance(Palette.MoiClair, 9)),
        [TypeCarte.LEGENDARY] = Eclats.Creer(Eclats.Ambiance(Palette.Soleil, 16)),
        [TypeCarte.CHAMPIGNON] = Eclats.Creer(Eclats.Ambiance(Palette.RosePale, 12)),
    };

    /// <summary>
    /// A set, so a rarity drawn several times is recalled once.
    /// </summary>
    private readonly HashSet<TypeCarte> vues = [];

    public FondDOuverture() : base("fond")
    {
        rayons.Alpha = 0.13f;
        halo.Alpha = 0.75f;
        this.Avec(halo, rayons);
        foreach (var ambiance in ambiances.Values) Add(ambiance);
    }

    public void Preparer()
    {
        vues.Clear();
        foreach (var ambiance in ambiances.Values) ambiance.Clear();
        Teinter(TypeCarte.COMMON, duree: 0);
    }

    public void StartParticules(TypeCarte rarete)
    {
        // NON_INVOQUEE has no source; it is replaced before it enters vues, which keeps the lookup
        // in ToutRappeler valid too.
        if (rarete == TypeCarte.NON_INVOQUEE) rarete = TypeCarte.COMMON;
        vues.Add(rarete);
        foreach (var ambiance in ambiances.Values) ambiance.Stop();
        ambiances[rarete].Play();
        Teinter(rarete, duree: 0.8f);
    }

    /// <summary>The twinkles of every rarity that this pot has shown, all together.</summary>
    public void ToutRappeler()
    {
        foreach (var rarete in vues) ambiances[rarete].Play();
        Teinter(TypeCarte.COMMON, duree: 0.5f);
    }

    private void Teinter(TypeCarte rarete, float duree)
    {
        var couleur = rarete switch
        {
            TypeCarte.RARE => Palette.Rare,
            TypeCarte.LEGENDARY => Palette.Abricot,
            TypeCarte.CHAMPIGNON => Palette.Magenta,
            _ => Palette.Mauve,
        };
        foreach (var lumiere in (Element[])[rayons, halo])
        {
            // A new reward can come before the last tint is done, and two tweens would then pull
            // at the same colour.
            lumiere.KillTweens();
            lumiere.TintTo(couleur, duree);
        }
    }
}
