/*
 * Lets the player compose a banner and shows each choice at once on the Fagnon it was given. Each
 * row pairs seven images with a ListeIndices, which holds how far the row has turned. An arrow or
 * SetIconeAndFond turns the list, then Ranger moves the pictures and redraws the banner. The
 * constructor does not call Ranger, so the pictures stay blank and piled in the middle until one
 * of the two has run.
 */
namespace Pellomar.Game.Home.Clan;

/// <summary>The picker of a banner: a carousel of emblems over one of grounds.</summary>
public sealed class Formulaire_Gestion_IconesAndFlags : Image
{
    private const float duree = 0.15f, ecartDesRangs = 70, taille = 128;
    /// <summary>
    /// Ends the search in SetIconeAndFond when the carousel lacks the number asked for, which would
    /// otherwise turn it for ever.
    /// </summary>
    private const int toursMax = 150;

    /// <summary>From the middle outwards.</summary>
    private static readonly (float X, float EchelleIcone, float EchelleFond, float Alpha)[] places =
        [(0, 1, 1, 1), (150, 0.72f, 0.8f, 0.85f), (270, 0.52f, 0.56f, 0.75f), (350, 0, 0, 0)];

    private readonly ListeIndices ListeIndicesIcones = new(IconeListe: true), ListeIndicesFlags = new(IconeListe: false);
    private readonly Image[] Emblemes, Flags;
    private readonly Label sansEmbleme = Typo.Doux("?", Theme.TexteJouer).A(Align.Center, 0, ecartDesRangs);
    private readonly Fagnon fagnonTop;

    public Formulaire_Gestion_IconesAndFlags(Fagnon fagnonTop) : base("cadres/creux-creme", "fanion")
    {
        this.fagnonTop = fagnonTop;
        Fill = Fill.Sliced;
        this.De(Rubriques.Largeur, 4 * ecartDesRangs + 28)
            .Avec(Cadres.Ligne(taille + 36, 4 * ecartDesRangs + 12, Cadres.LigneOr), sansEmbleme);
        Emblemes = Rang("embleme", ListeIndicesIcones, ecartDesRangs);
        Flags = Rang("fond", ListeIndicesFlags, -ecartDesRangs);
    }

    /// <summary>0 while none is chosen.</summary>
    public int IDIcon => ListeIndicesIcones.GetIndexMilieu();

    /// <inheritdoc cref="IDIcon"/>
    public int IDFlag => ListeIndicesFlags.GetIndexMilieu();

    /// <summary>Turns both carousels to a banner, as far as they have it.</summary>
    public void SetIconeAndFond(int fond, int icone)
    {
        for (var tour = 0; IDIcon != icone && tour < toursMax; tour++) ListeIndicesIcones.GoRight();
        // IDFlag is the ground's own number, not its place in the picker: for ground 29 the row
        // stops at place 19.
        for (var tour = 0; IDFlag != fond && tour < toursMax; tour++) ListeIndicesFlags.GoRight();
        Ranger();
    }

    private Image[] Rang(string nom, ListeIndices liste, float y)
    {
        Image[] images = [.. Enumerable.Range(0, ListeIndices.Places).Select(_ => Icones.Creer("", taille).A(Align.Center, 0, y))];
        this.Avec(images).Avec(
            Rubriques.Fleche(nom, -1, Tourner).CentreSur(Align.Left, 64, y),
            Rubriques.Fleche(nom, 1, Tourner).CentreSur(Align.Right, -64, y));
        return images;

        // An arrow brings the picture on its side to the middle: the row moves the other way.
        void Tourner(int sens)
        {
            // With tours at 0, the left arrow makes it -1, and the picture at place 2 moves to
            // place 3, the middle.
            if (sens < 0) liste.GoRight();
            else liste.GoLeft();
            Ranger();
        }
    }

    private void Ranger()
    {
        for (var i = 0; i < ListeIndices.Places; i++)
        {
            Poser(Emblemes[i], ListeIndicesIcones.GetIndexByInitial(i), ico: true);
            Poser(Flags[i], ListeIndicesFlags.GetIndexByInitial(i), ico: false);
        }

        sansEmbleme.Active = IDIcon == 0;
        fagnonTop.UpdateFagnon(IDFlag, IDIcon);
    }

    /// <summary>
    /// Place 1 gives an ecart of -2, so x is -270 and an emblem's scale 0.52. Places 0 and 6 have
    /// no scale and no opacity, so a picture crosses from one end to the other, and changes its
    /// source, unseen.
    /// </summary>
    private static void Poser(Image image, RangIndex rang, bool ico)
    {
        var ecart = rang.indexActuel - ListeIndices.Milieu;
        var place = places[Math.Abs(ecart)];
        image.Source = (ico ? GetterFagnon.GetIconeByIndex(rang.indexImage) : GetterFagnon.GetFondByIndex(rang.indexImage))!;
        image.KillTweens();
        image.MoveXTo(Math.Sign(ecart) * place.X, duree);
        image.ScaleTo(ico ? place.EchelleIcone : place.EchelleFond, duree);
        image.FadeTo(place.Alpha, duree);
    }
}
