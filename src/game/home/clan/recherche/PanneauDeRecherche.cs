/*
 * Builds the search form and keeps its criteria, while the page that owns it supplies the actions
 * and sends the requests. The steppers and the country picker replace Filtres, whose setter
 * rewrites the numbers on screen; the page reads Nom and Filtres when it searches. Recommencer
 * must run before the form is shown, as it fills the labels and picks the short or the advanced
 * zone.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>On the wood of a player without a clan: the offer to found one, the name to look for, and the filters.</summary>
public sealed class PanneauDeRecherche : Element
{
    /// <summary>
    /// The advanced height is 364 + 432 + 28 = 824.
    /// </summary>
    public const float HauteurBase = 476, HauteurAvancee = hautDesFiltres + hauteurFiltres + 28;

    private const float hautDesFiltres = 364, hauteurFiltres = 432, largeurBouton = 280;

    /// <summary>
    /// Leaves room on its right for the search button and one gap.
    /// </summary>
    private readonly Champ inputNomClubRecherche =
        new(Textes.RechercheNomDuClan, TextLimits.ClanName, Theme.LargeurPage - largeurBouton - Theme.Ecart);

    private readonly Bouton BoutonCreerClan;
    private readonly Label TxtOU = Typo.Blanc(Textes.ClanOu, Theme.TexteNom);
    private readonly Label autresClans = Typo.Blanc(Textes.AutresClans, Theme.TexteTitre).SurUneLigne(800).AGauche();
    private readonly Element parentBaseRecherche = Disposition.Zone(Theme.LargeurPage, Rubriques.Hauteur);
    private readonly Image parentAdvancedRecherche = Cadres.Carton(Theme.LargeurPage, hauteurFiltres);
    private readonly Label NomPays = Typo.Brun(), Membresfromtxt = Typo.Brun(), MembresToTxt = Typo.Brun(), NBpointMinTxt = Typo.Brun();

    public PanneauDeRecherche(Action chercher, Action fonder, Action ouvrirFiltres, Action fermerFiltres) : base("recherche")
    {
        const float largeurMembres = 276;
        BoutonCreerClan = new(Textes.CreerUnClan, Teinte.Or, fonder, 640, Theme.HauteurGrandBouton) { Icone = "ui/icone-plus" };
        // Sending from the keyboard takes the same path as the button, so both close the keyboard
        // before searching.
        inputNomClubRecherche.Saisie.OnTextSend = Chercher;
        parentBaseRecherche.Avec(
            Typo.Blanc(Textes.RechercheAvancee).SurUneLigne(680).ADroite().A(Align.Right, -largeurBouton - 24, 3),
            new Bouton(Textes.RechercheAfficher, Teinte.Violet, ouvrirFiltres, largeurBouton, Rubriques.Hauteur)
                .CentreSur(Align.Right, -largeurBouton / 2));
        parentAdvancedRecherche.Avec(
            new Column(12)
            {
                Typo.Brun(Textes.RechercheAvanceeTitre, Theme.TexteNom).Dans(800, 60),
                Rubriques.Pays(Textes.RecherchePays, NomPays, Textes.RechercheChoisir, Parcourir),
                Rubriques.Ligne(
                    Textes.RechercheMembres,
                    Rubriques.Reglette("de", Membresfromtxt, sens => Filtres = Filtres.ChangeMembersFrom(sens), largeurMembres),
                    Typo.Doux(Textes.RechercheA).SurUneLigne(40),
                    Rubriques.Reglette("a", MembresToTxt, sens => Filtres = Filtres.ChangeMembersTo(sens), largeurMembres)),
                Rubriques.Ligne(
                    Textes.RechercheCoupesMin,
                    Rubriques.Reglette("coupes", NBpointMinTxt, sens => Filtres = Filtres.ChangeMinimumPoints(sens))),
            }.A(Align.Center, 0, 6),
            Bouton.Fermer(fermerFiltres).CentreSur(Align.TopRight, -44, -44));
        // The short and the advanced zones share the same place at -364, so only one may be
        // active; Avancee sees to that.
        CreerClubParent.Avec(
            BoutonCreerClan.CentreSur(Align.Top, 0, -104),
            TxtOU.CentreSur(Align.Top, 0, -206),
            autresClans.A(Align.TopLeft, 180, -68),
            inputNomClubRecherche.A(Align.TopLeft, 0, -248),
            new Bouton(Textes.Rechercher, Teinte.Bleu, Chercher, largeurBouton).CentreSur(Align.TopRight, -largeurBouton / 2, -296),
            parentBaseRecherche.A(Align.Top, 0, -hautDesFiltres),
            parentAdvancedRecherche.A(Align.Top, 0, -hautDesFiltres));
        this.De(Theme.LargeurPage, 0).Add(CreerClubParent.A(Align.Top));

        void Chercher()
        {
            inputNomClubRecherche.Saisie.CloseKeyboard();
            chercher();
        }
    }

    public Element CreerClubParent { get; } = Disposition.Zone(Theme.LargeurPage, HauteurBase);

    public string Nom => inputNomClubRecherche.Texte;

    /// <summary>
    /// The initial value goes straight to the backing field without running the setter, so the
    /// labels stay unwritten until the first assignment, in Recommencer or from a stepper.
    /// </summary>
    public FiltresDeRecherche Filtres
    {
        get;
        private set
        {
            field = value;
            // Shown as at least 1, though the filter itself may be 0: a first step from 0 to 1
            // leaves the text unchanged.
            Membresfromtxt.Text = Typo.Nombre(Math.Max(1, value.NbFromMembers));
            // Likewise, a maximum of 1 is shown as 2; the search still receives the stored value.
            MembresToTxt.Text = Typo.Nombre(Math.Max(2, value.NbToMembers));
            NBpointMinTxt.Text = Typo.Nombre(value.NbMinCoupes);
        }
    } = new();

    public bool Avancee
    {
        set
        {
            parentAdvancedRecherche.Active = value;
            parentBaseRecherche.Active = !value;
        }
    }

    /// <summary>
    /// Back to the short form. The range of members widens by one each way; the country stays chosen, though no longer named.
    /// </summary>
    public void Recommencer(bool peutFonder)
    {
        // A tween still running would go on moving the panel after X is put back to 0.
        CreerClubParent.KillTweens();
        CreerClubParent.X = 0;
        CreerClubParent.Active = true;
        Avancee = false;
        // The button and its "or" give way to the title about other clans when a member is only
        // looking.
        BoutonCreerClan.Active = TxtOU.Active = peutFonder;
        autresClans.Active = !peutFonder;
        // 10 to 20 becomes 9 to 21, while 0 to 50 stays as it is because both ends are clamped.
        // The assignment also refreshes the three numbers.
        Filtres = Filtres.ChangeMembersFrom(-1).ChangeMembersTo(1);
        NomPays.Text = Textes.TousPays;
    }

    private void Parcourir() => GestionSelectionPays.AppelSelecteurPays(AssignePaysRecherche);

    private void AssignePaysRecherche(string? code)
    {
        // Null leaves the country and its label as they were.
        if (code is null) return;

        Filtres = Filtres with { PaysChoixRecherche = code };
        // The setter of Filtres does not write the country, so its label is updated here.
        NomPays.Text = Rubriques.NomDuPays(code);
    }
}
