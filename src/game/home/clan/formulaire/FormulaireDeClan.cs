/*
 * Runs the form for founding a clan and for editing one, and hands a Charte to envoyer once the
 * name and banner pass. AffForm and AffFormForModif both go through Entrer, which loads the
 * values, sets modif and slides the form in. The cups, admission and country live in fields of
 * their own, so Ecrire must follow each change to show it. Choosing a country slides the form out
 * until AssignePays brings it back. Appel_CreerClub makes the checks, and sending does not close
 * the form.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

/// <summary>What a clan's founder has chosen.</summary>
public sealed record Charte(string Nom, int Fond, int Icone, string Description, int CoupesMin, TypeDeClub Type, string Pays);

/// <summary>The form that founds a clan or edits it. It hands on only what is complete and polite.</summary>
public sealed class FormulaireDeClan : Element
{
    private const float glissade = 0.2f, hautDuCarton = 212, hauteurCarton = 1108, marquesManque = 3, marquesNom = 4.5f;

    private readonly Action<Charte> envoyer;
    private readonly Label TextCrea_Creation = Typo.Blanc(taille: Theme.TexteTitre).SurUneLigne(700).AGauche();
    private readonly Champ NomClubCrea = new(Textes.ClanEntrerNom, TextLimits.ClanName, Rubriques.LargeurValeur, Rubriques.Hauteur);
    private readonly Label nomDuClan = Typo.Brun(taille: Theme.TexteNom).SurUneLigne(Rubriques.LargeurValeur).Brut();
    private readonly Label TextCrea_Pays = Typo.Brun(), TextCrea_NBCoupes = Typo.Brun();
    private readonly Formulaire_Gestion_IconesAndFlags FormulaireInfos;
    private readonly Bouton BoutonCrea_Open, BoutonCrea_Creer;
    /// <summary>
    /// The pending wait that will clear the red marks. It is kept so that it can be stopped before
    /// a new one starts.
    /// </summary>
    private Motion? marques;
    private bool modif;
    private int nbCoupesCreer;
    private TypeDeClub EtatClubCreer;
    private string? PaysChoix;

    /// <param name="apercu">Shows the banner as it is being chosen.</param>
    public FormulaireDeClan(Fagnon apercu, Action<Charte> envoyer, Action fermer) : base("formulaire")
    {
        this.envoyer = envoyer;
        FormulaireInfos = new(apercu);
        // Reserved signs are dropped as they are typed, so they never reach the field.
        NomClubCrea.Saisie.Typing.Filter = static texte => string.Concat(texte.Where(static signe => !Names.Reserved.Contains(signe)));
        // The property is declared further down, but its initializer runs before the constructor's
        // body, so the field already exists.
        NomClubCrea.Suivant = descriptionTexte;
        BoutonCrea_Open = new("", Teinte.Bleu, ToggleTypeClan, Rubriques.LargeurValeur, Rubriques.Hauteur) { Name = "entree" };
        BoutonCrea_Creer = new("", Teinte.Vert, Appel_CreerClub, 560, 120);
        var rubriques = new Column(12)
        {
            Rubriques.Ligne(Textes.ClanNom, NomClubCrea, nomDuClan),
            FormulaireInfos,
            Rubriques.Pays(Textes.ClanPays, TextCrea_Pays, Textes.ClanChoisir, OpenPaysForFormulaire),
            Rubriques.Ligne(Textes.ClanCoupesRequises, Rubriques.Reglette("requises", TextCrea_NBCoupes, GestionCups)),
            Rubriques.Ligne(Textes.ClanAdmission, BoutonCrea_Open),
            Rubriques.Ligne(Textes.ClanDescription, descriptionTexte).De(Rubriques.Largeur, descriptionTexte.Height + 12),
            BoutonCrea_Creer,
        };
        this.De(Theme.LargeurPage, hautDuCarton + hauteurCarton).Avec(
            TextCrea_Creation.A(Align.TopLeft, 180, -68),
            Bouton.Fermer(fermer).CentreSur(Align.TopRight, -52, -106),
            Cadres.Carton(Theme.LargeurPage, hauteurCarton).A(Align.Bottom).Avec(rubriques));
    }

    public Champ descriptionTexte { get; } = new(Textes.ClanDecrire, TextLimits.ClanDescription, Rubriques.LargeurValeur, 180);

    /// <summary>
    /// A zero for background or icon means that none is chosen, and Appel_CreerClub refuses the
    /// form while either remains.
    /// </summary>
    public void AffForm() =>
        Entrer(new("", Fond: 0, Icone: 0, "", CoupesMin: 0, TypeDeClub.Ouvert, ModelJoueur.iso_pays ?? ""), pourModif: false);

    public void AffFormForModif() => Entrer(
        new(ModelInfoClub.club_nom ?? "", ModelInfoClub.club_logo_fond, ModelInfoClub.club_logo_icone, ModelInfoClub.club_description ?? "",
            ModelInfoClub.club_coupes_min, ModelInfoClub.club_type, ModelInfoClub.club_iso_pays ?? ""),
        pourModif: true);

    /// <summary>Slides out to the right.</summary>
    public void Sortir()
    {
        if (Active) Partir(MenuViewSprite.Taille.X, default);
    }

    private void Entrer(Charte charte, bool pourModif)
    {
        modif = pourModif;
        TextCrea_Creation.Text = modif ? Textes.ModifierLeClan : Textes.NouveauClan;
        BoutonCrea_Creer.Texte = modif ? Textes.Enregistrer : Textes.CreerLeClan;
        // When editing, the name cannot be changed: the field is emptied and hidden, and the label
        // shows the name instead.
        NomClubCrea.Texte = "";
        NomClubCrea.Active = !modif;
        nomDuClan.Text = charte.Nom;
        nomDuClan.Active = modif;
        descriptionTexte.Texte = charte.Description;
        nbCoupesCreer = charte.CoupesMin;
        EtatClubCreer = charte.Type;
        PaysChoix = charte.Pays;
        FormulaireInfos.SetIconeAndFond(charte.Fond, charte.Icone);
        // Clears red marks left by an earlier attempt, as the same form is used again.
        HideErrorFormulaire();
        Ecrire();
        Venir(MenuViewSprite.Taille.X, default);
    }

    private Tween Venir(float depuis, Ease courbe)
    {
        // A slide out still under way would switch the form off at its end, so it is stopped
        // before the form comes back.
        this.KillTweens();
        Active = true;
        IsOutOfReach = false;
        X = depuis;
        return this.MoveXTo(0, glissade, courbe);
    }

    private void Partir(float vers, Ease courbe)
    {
        this.KillTweens();
        // Out of reach at once, so nothing can be clicked during the slide; Active goes only at
        // the end, so that the slide is seen.
        IsOutOfReach = true;
        this.MoveXTo(vers, glissade, courbe).Then(() => Active = false);
    }

    private void Ecrire()
    {
        TextCrea_Pays.Text = Rubriques.NomDuPays(PaysChoix) is { Length: > 0 } nom ? nom : Textes.TousPays;
        TextCrea_NBCoupes.Text = $"{Typo.Nombre(nbCoupesCreer)} {Icones.DansLeTexte(Icones.Coupe)}";
        BoutonCrea_Open.Texte = ModelTexte.GetTexte(ModelTexte.ClubTexte_Etat[(int)EtatClubCreer]);
    }

    // A clan that nobody could ever enter cannot be founded.
    private void ToggleTypeClan()
    {
        // Steps through the types by their numbers, so the enum's order is the order of the
        // clicks. The last one is Prive when editing and Ferme when founding; from there the click
        // returns to Ouvert.
        EtatClubCreer = EtatClubCreer >= (modif ? TypeDeClub.Prive : TypeDeClub.Ferme) ? TypeDeClub.Ouvert : EtatClubCreer + 1;
        Ecrire();
    }

    private void GestionCups(int sens)
    {
        // The sign of sens gives the direction. It stops at 0: one step down from 0 stays at 0. No
        // upper bound is set here.
        nbCoupesCreer = Math.Max(0, nbCoupesCreer + sens * FiltresDeRecherche.PasDesCoupes);
        Ecrire();
    }

    private void OpenPaysForFormulaire()
    {
        GestionSelectionPays.AppelSelecteurPays(AssignePays);
        // Leaves to the left and returns from there, while opening and closing the form use the
        // right.
        Partir(-MenuViewSprite.Taille.X, Ease.InBackBy(1.25f));
    }

    private void AssignePays(string? code)
    {
        // Null means that nothing was chosen, and the former country stays.
        PaysChoix = code ?? PaysChoix;
        Ecrire();

        // The player may have entered or lost a clan meanwhile.
        if (HomeClanSprite.instance is { FormulaireOuvert: true }) Venir(-MenuViewSprite.Taille.X, Ease.OutBackBy(1.25f)).After(0.15f);
    }

    private void Appel_CreerClub()
    {
        var nom = NomClubCrea.Texte.Trim();
        // Only a new clan needs a name. An unfit name that is also rude does not count as missing,
        // so that it reaches the refusal below with its own message.
        var sansNom = !modif && !Names.IsFit(nom) && !Profanity.IsIn(nom);
        var sansFanion = FormulaireInfos.IDFlag == 0 || FormulaireInfos.IDIcon == 0;
        // What is missing comes first: a rude name without a banner gets only the banner marked,
        // and is refused at the next try.
        if (sansNom || sansFanion) Marquer(sansNom, sansFanion, marquesManque);
        else if (Profanity.IsIn(nom))
        {
            AffichageInfos.AfficheMessage(Textes.NomDeClanRefuse, Palette.Alerte, DelayFade: 3.5f, TempsMonter: 4.5f);
            Marquer(nom: true, fanion: false, marquesNom);
        }
        else
        {
            // A rude description is masked and sent, where a rude name is refused.
            var description = Profanity.Mask(descriptionTexte.Texte);
            // When editing, Nom is empty, since the name field was emptied in Entrer.
            envoyer(new(nom, FormulaireInfos.IDFlag, FormulaireInfos.IDIcon, description, nbCoupesCreer, EtatClubCreer, PaysChoix ?? ""));
        }
    }

    private void Marquer(bool nom, bool fanion, float duree)
    {
        // Otherwise the wait of an earlier mark would run out and clear the new one too soon.
        marques?.Kill();
        NomClubCrea.Tint = nom ? Palette.Alerte : Palette.Blanc;
        FormulaireInfos.Tint = fanion ? Palette.Alerte : Palette.Blanc;
        BoutonCrea_Creer.Teinte = Teinte.Rouge;
        marques = NomClubCrea.Attendre(duree, HideErrorFormulaire);
    }

    private void HideErrorFormulaire()
    {
        // Entrer also calls this, with a wait that may still be running or may never have been
        // started.
        marques?.Kill();
        NomClubCrea.Tint = FormulaireInfos.Tint = Palette.Blanc;
        BoutonCrea_Creer.Teinte = Teinte.Vert;
    }
}
