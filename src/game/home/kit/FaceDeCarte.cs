using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>
/// A card as every screen shows it. Its rectangle is the card alone: the cost reaches over its corner, the gauge hangs below it.
/// </summary>
public sealed class FaceDeCarte : Element
{
    /// <summary>What the gauge needs below a card of the deck's width.</summary>
    public const float PlaceDeLaJauge = 54;

    private const float large = Theme.CarteDuDeck, haut = large * 14 / 11, bord = 14, hautBandeau = 50;

    private readonly Element dessin = Disposition.Zone(large, haut);
    private readonly Image fond = new Image("ui/carte-vide").De(large, haut);
    private readonly Image portrait = new() { KeepsShape = true };
    private readonly Image lisere = new Image("cadres/lisere-legendaire") { TakesInput = false }.De(large * 240 / 220, haut * 300 / 280);
    private readonly Image bandeau = new Image("cadres/bandeau").De(large - 2 * bord + 4, hautBandeau).A(Align.Bottom, 0, bord - 3);
    private readonly Label legende = Typo.Blanc();
    private readonly Pastille cout = new Pastille(Icones.Nectar, 80).CentreSur(Align.TopLeft, 16, -20);
    private Etiquette? nouveau;

    public FaceDeCarte(float largeur = Theme.CarteDuDeck) : base("carte")
    {
        Size = new(largeur, largeur * haut / large);
        Corps = Disposition.Zone(large, haut);
        Corps.Scale = new(largeur / large);
        Jauge = JaugeDeCopies.Creer(large - 10).A(Align.Bottom, 5, -PlaceDeLaJauge + 4);
        bandeau.Add(legende.SurUneLigne(bandeau.Width - 12));
        cout.Children[0].Y = -8;
        Add(Corps.Avec(dessin.Avec(fond, portrait, bandeau, lisere), cout, Jauge));
        Vider();
    }

    /// <summary>The card at the deck's width, whatever its size: what is added here grows and shrinks with it.</summary>
    public Element Corps { get; }

    public Jauge Jauge { get; }

    /// <summary>What <see cref="Montrer(ModelFruitJoueur)"/> shows beside the picture.</summary>
    public bool AvecCout { get; set; } = true;

    /// <inheritdoc cref="AvecCout"/>
    public bool AvecNiveau { get; set; } = true;

    /// <inheritdoc cref="AvecCout"/>
    public bool AvecJauge { get; set; }

    /// <summary>Null for an empty place.</summary>
    public ModelFruitJoueur? Carte { get; private set; }

    /// <summary>The words on the band at its foot, such as "x10"; empty for no band. Showing a card writes its level there.</summary>
    public string Legende
    {
        get => legende.Text;
        set
        {
            legende.Text = value;
            bandeau.Active = value != "";
            // The feet may go behind the band.
            portrait.FillParent(bord - 4, bandeau.Active ? hautBandeau - 6 : bord + 4, bord - 4, bord + 4);
        }
    }

    public bool Grise { get => dessin.Look.Grey > 0; set => dessin.Look.Grey = value ? 1 : 0; }

    public bool Nouvelle
    {
        get => nouveau is { Active: true };
        set
        {
            if (value && nouveau is null)
            {
                Corps.Add(nouveau = Etiquette.Rouge(Textes.Nouveau, 150).A(Align.TopRight, 14, 10));
                nouveau.Rotation = -8;
            }

            nouveau?.Active = value;
        }
    }

    /// <summary>A card that is still to be discovered is grey, and has nothing but its picture.</summary>
    public FaceDeCarte Montrer(ModelFruitJoueur carte)
    {
        var connue = !carte.a_decouvrir;
        Carte = carte;
        fond.Source = Fond(carte);
        portrait.Source = Image(carte.id, carte.isChampi());
        portrait.Active = true;
        lisere.Active = carte.typeCarte == TypeCarte.LEGENDARY;
        bandeau.Tint = CouleurDuBandeau(carte.typeCarte);
        Legende = AvecNiveau && connue ? Textes.NiveauCourtNiv.Avec("niv", carte.niv) : "";
        Grise = !connue;

        cout.Active = AvecCout && connue && !carte.isChampi();
        if (cout.Active) cout.Texte = Typo.Nombre(carte.modelFruit!.cout_nectar);

        Jauge.Active = AvecJauge && connue;
        if (Jauge.Active) Jauge.MontrerCopies(carte);
        return this;
    }

    /// <summary>Any card in its colours, whether or not this player has it: an offer, another player's deck.</summary>
    /// <param name="niveau">0 for the first of its rarity.</param>
    public FaceDeCarte Montrer(int id, bool isChampi, int niveau = 0)
    {
        var carte = ModelFruitJoueur.ADecouvrir(id, isChampi, niveau);
        carte.a_decouvrir = false;
        return Montrer(carte);
    }

    /// <summary>An empty place.</summary>
    public FaceDeCarte Vider(string creux = "ui/carte-vide")
    {
        Carte = null;
        fond.Source = creux;
        Legende = "";
        Grise = Nouvelle = portrait.Active = lisere.Active = cout.Active = Jauge.Active = false;
        return this;
    }

    public static string Image(int id, bool isChampi) =>
        isChampi ? HelperImagesChampis.GetSpriteCarteChampi(id) : HelperImagesFruits.GetSpriteCarteFruit(id);

    private static string Fond(ModelFruitJoueur carte) =>
        !carte.isChampi() ? HelperImagesFruits.GetFondCarte(carte.typeCarte)
        : carte.a_decouvrir ? HelperImagesChampis.GetSpriteFondCarteChampiInactif(carte.id)
        : HelperImagesChampis.GetSpriteFondCarteChampi(carte.id);

    private static uint CouleurDuBandeau(TypeCarte rarete) => rarete switch
    {
        TypeCarte.RARE => Palette.BandeauRare,
        TypeCarte.LEGENDARY => Palette.BandeauLegendaire,
        TypeCarte.CHAMPIGNON => Palette.BandeauChampi,
        _ => Palette.BandeauCommun,
    };
}
