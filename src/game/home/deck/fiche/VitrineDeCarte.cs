/*
 * Builds the frame of the sheet's head once, in the constructor, then fills it in two stages.
 * Presenter sets what depends on the card alone and creates its picture; Montrer then writes what
 * depends on the level and can be called again for another level. Presenter has to come first,
 * since Montrer works on the picture held in Carte. A fruit shows tiles for its strength and
 * nectar cost, a mushroom its description in the same spot.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>The head of a card's sheet, in the colour of its rarity: the card, its level, its strength and its cost.</summary>
internal sealed class VitrineDeCarte : Image
{
    public const float LargeurDeCarte = 260;

    /// <summary>
    /// The left 336 are kept for the card; the column takes what remains, LargeurContenu - 336 -
    /// 30. Both groups and the button below share this width.
    /// </summary>
    private const float gauche = 336, droite = 30, colonne = Theme.LargeurContenu - gauche - droite, hautDesTuiles = 172;

    private readonly Element conteneurCarte = new Element("place").CentreSur(Align.Left, 168);
    private readonly Label TexteRarete = Typo.Blanc(taille: 44).SurUneLigne(310).AGauche().A(Align.TopLeft, gauche, -30);
    private readonly Label TexteNiveau = Typo.Brun(taille: Theme.TexteBouton).SurUneLigne(210).ADroite().A(Align.TopRight, -droite, -34);
    private readonly Label TextePercActu = Typo.Brun(taille: Theme.TexteTitre).SurUneLigne(280).A(Align.Center, 0, 2);
    private readonly Label TextePercNext = Typo.Gain(taille: Theme.TexteLegende).SurUneLigne(280).A(Align.Bottom, 0, 18);
    private readonly Pastille GouteNectar = new Pastille(Icones.Nectar, 100).A(Align.Center, 0, -16);
    private readonly Label description = Typo.Brun().Dans(colonne - 40, hautDesTuiles - 28).A(Align.Center, 0, 2);
    private readonly Element GroupeNiv, GroupeDesc;

    /// <param name="appui">The button of the tournament's level goes down.</param>
    public VitrineDeCarte(Action appui, Action relache) : base(Cadres.LigneCreme, "vitrine")
    {
        Fill = Fill.Sliced;
        Size = new(Theme.LargeurContenu, 436);
        GouteNectar.Children[0].Y = -10;
        // The strength tile has a fixed width of 316 and the nectar tile takes the rest after
        // Theme.Ecart, so a change to colonne alters the second tile only.
        GroupeNiv = Disposition.Zone(colonne, hautDesTuiles).A(Align.TopLeft, gauche, -108).Avec(
            Tuile(Textes.Pouvoir, 316).A(Align.Left).Avec(TextePercActu, TextePercNext),
            Tuile(Textes.Nectar, colonne - 316 - Theme.Ecart).A(Align.Right).Avec(GouteNectar));
        // Lies exactly over GroupeNiv, with the same size and position, so the two must not be
        // active together; Presenter switches them as a pair.
        GroupeDesc = Cadres.Ligne(colonne, hautDesTuiles).A(Align.TopLeft, gauche, -108).Avec(description);

        var BoutonModeAmical = new Bouton(Textes.NiveauTournoi, Teinte.Violet, largeur: colonne) { new Maintien(appui, relache) };
        this.Avec(
            Cadres.Halo(400).CentreSur(Align.Left, 180),
            conteneurCarte,
            TexteRarete,
            TexteNiveau,
            GroupeNiv,
            GroupeDesc,
            BoutonModeAmical.CentreSur(Align.BottomLeft, gauche + colonne / 2, 88));
    }

    /// <summary>
    /// Null until Presenter has run, and replaced by a new picture at each of its calls, so a
    /// reference kept from an earlier call points to a card that is no longer shown.
    /// </summary>
    public CarteDeckFruit Carte { get; private set; } = null!;

    /// <summary>What is the same at every level.</summary>
    public void Presenter(ModelFruitJoueur carte)
    {
        Source = carte.typeCarte switch
        {
            TypeCarte.RARE => Cadres.LigneMoi,
            TypeCarte.LEGENDARY => Cadres.LigneOr,
            TypeCarte.CHAMPIGNON => "cadres/ligne-champi",
            _ => Cadres.LigneCreme,
        };
        TexteRarete.Text = ModelTexte.GetTexte(ModelTexte.FICHE_INFOS_FRUIT_RARETE_CARTE[(int)carte.typeCarte]);

        // The mushrooms' own purple is too dark inside an outline.
        var couleur = carte.isChampi() ? Palette.Legende : HelperImagesFruits.GetCouleurRarete(carte.typeCarte);
        TexteRarete.Style = carte.typeCarte == TypeCarte.COMMON ? Typo.SurCreme : Typo.SurCouleur with { Color = couleur };
        GroupeDesc.Active = carte.isChampi();
        GroupeNiv.Active = !carte.isChampi();
        description.Text = carte.description;
        GouteNectar.Texte = Typo.Nombre(carte.modelFruit?.cout_nectar ?? 0);

        conteneurCarte.Vider();
        conteneurCarte.Add(Carte = CarteDeckFruit.Pour(carte, LargeurDeCarte));
    }

    public void Montrer(ModelFruitJoueur carte, bool avecJauge, bool avecSuivant)
    {
        Carte.Init(carte, hideJauge: !avecJauge, forceCarteCouleur: true);
        Carte.clickable = false;
        conteneurCarte.Y = avecJauge ? 30 : 4;
        TexteNiveau.Text = Textes.NiveauNiv.Avec("niv", carte.niv);
        TextePercActu.Text = $"{Typo.Nombre(Amelioration.GetPerc(carte, carte.niv))}%";
        // For a card at level 4 this is the strength at level 5. Without avecSuivant the text is
        // emptied, not left alone, because an earlier call may have filled it.
        TextePercNext.Text = avecSuivant ? Textes.PuisPourcent.Avec("perc", Amelioration.GetPerc(carte, carte.niv + 1)) : "";
    }

    private static Image Tuile(string legende, float largeur) =>
        Cadres.Ligne(largeur, hautDesTuiles).Avec(Typo.Doux(legende).SurUneLigne(largeur - 24).A(Align.Top, 0, -12));

    /// <summary>
    /// Passes on press and release separately instead of one click, so that the owner can act for
    /// as long as the button is held.
    /// </summary>
    private sealed class Maintien(Action appui, Action relache) : Component
    {
        protected override void OnPointerDown() => appui();

        protected override void OnPointerUp() => relache();
    }
}
