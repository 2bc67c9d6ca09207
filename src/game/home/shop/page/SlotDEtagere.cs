/*
 * Gives the offers on a shelf their common shape: a niche with a title, and a price button below,
 * both calling the same ClickOnMe. Subclasses fill the niche once in their constructor, directly
 * or through Poser, and write Titre and monBouton in UpdateDatas. Etagere then sets finished slots
 * into a shelf.
 */
namespace Pellomar.Game.Home.Shop;

/// <summary>An offer that stands in a niche on a shelf, with its price hanging below.</summary>
public abstract class SlotDEtagere : Abs_Slot
{
    private const float hauteur = 480, planche = 84;

    protected SlotDEtagere(int ID) : base(ID, Largeur, hauteur)
    {
        monBouton = new BoutonDePrix(ClickOnMe, largeur: 250).CentreSur(Align.Bottom, 0, Theme.HauteurBouton / 2);
        // The niche is 480 - 84 - 36 = 360 high, which leaves room for the plank and the price.
        Niche = Disposition.Zone(Largeur, hauteur - planche - 36).A(Align.Top).Cliquable(ClickOnMe);
        this.Avec(Niche.CentreSur(Align.Top, 0, -Niche.Height / 2).Avec(Titre), monBouton);
    }

    public BoutonDePrix monBouton { get; }

    protected Label Titre { get; } = Typo.Blanc().Dans(Largeur - 24, 76).A(Align.Top, 0, -8);
    protected Element Niche { get; }

    /// <summary>One shelf, with its niches.</summary>
    public static Element Etagere(params SlotDEtagere[] slots)
    {
        var etagere = Disposition.Zone(Theme.LargeurPage, hauteur);
        for (var i = 0; i < slots.Length; i++) etagere.Add(Cadres.Creux(Largeur, hauteur - planche - 10).A(Align.TopLeft, Place(i)));
        etagere.Add(Cadres.Planche(Theme.LargeurPage + 32).A(Align.Bottom, 0, planche));
        // Slot i takes the same Place as hollow i, so the order of the arguments is the order on
        // the shelf.
        for (var i = 0; i < slots.Length; i++) etagere.Add(slots[i].A(Align.TopLeft, Place(i)));
        return etagere;

        // Steps of 320 + 26: the slots begin at 2, 348 and 694, and the third ends at 1014.
        static float Place(int i) => 2 + i * (Largeur + Ecart);
    }

    protected abstract void ClickOnMe();

    /// <summary>A heap in its light, with its amount on it.</summary>
    protected void Poser(string image, uint lumiere, Label nombre) => Niche.Avec(
        Cadres.Halo(330, lumiere).CentreSur(Align.Bottom, 0, 120),
        Icones.Creer(image, 250).A(Align.Bottom, 0, -24),
        nombre.SurUneLigne(Largeur - 24).A(Align.Top, 0, -78));
}
