/*
 * Builds the forms of the requests to the club service, from the search for a club to a refused
 * invitation. Each class gives PHP_Base the same service, starts from the common pairs of
 * base.ToForm, names its request through Demande and then appends its own fields. The properties
 * are read when ToForm is called, so they must be set before the request is sent.
 */
using static Pellomar.Game.Models.ParamServeur.ActionsServeur;

namespace Pellomar.Game.Web;

/// <summary>A criterion that keeps its first value is left out.</summary>
public sealed class PHP_Club_ChercheClub() : PHP_Base(SERVICES_CLUB_CLIENT)
{
    /// <summary>For <see cref="Ouvert"/>: all but the private ones, unless a name is looked for.</summary>
    public const int NonPrive = -2;

    /// <summary>
    /// Ignored as soon as CoupesMax is above 0.
    /// </summary>
    public int CoupesMin { get; set; }
    public int CoupesMax { get; set; }
    public int CoupesSomme { get; set; }
    public string? Pays { get; set; }

    /// <summary>1 open, 0 not.</summary>
    public int Ouvert { get; set; } = -1;
    public int MembreMin { get; set; } = -1;
    public int MembreMax { get; set; } = -1;
    public string? NomClub { get; set; }

    public override Formulaire ToForm(int old_xml)
    {
        var form = base.ToForm(old_xml).Demande("recherche_de_club");
        // Both limits travel in the pair coupe_min, and the sign says which one it is, so a search
        // carries only one. CoupesMin 200 with CoupesMax 500 sends 500 with "<="; with both at 0
        // it sends 0 with ">=".
        if (CoupesMax > 0) form.Avec("coupe_min", CoupesMax).Avec("coupe_min_sign", "<=");
        else form.Avec("coupe_min", CoupesMin).Avec("coupe_min_sign", ">=");
        if (CoupesSomme > 0) form.Avec("coupe", CoupesSomme).Avec("coupe_sign", ">=");
        form.AvecSiRempli("pays_de_recherche", Pays);
        // The order of the arms matters: 1 is taken first, then 0 and anything above 1 give "non".
        // The first value -1, and NonPrive together with a name, give null, which AvecSiRempli
        // leaves out.
        form.AvecSiRempli("ouvert", Ouvert switch
        {
            1 => "oui",
            >= 0 => "non",
            NonPrive when string.IsNullOrEmpty(NomClub) => "nonprive",
            _ => null,
        });
        // Both 0 and -1 mean no limit.
        if (MembreMin > 0) form.Avec("membre_min", MembreMin);
        if (MembreMax > 0) form.Avec("membre_max", MembreMax);
        return form.AvecSiRempli("nom_specifique", NomClub);
    }
}

public sealed class PHP_Club_CreerClub() : PHP_Base(SERVICES_CLUB_CLIENT)
{
    public required string club_nom { get; set; }
    public int club_logo_fond { get; set; }
    public int club_logo_icone { get; set; }
    public required string club_description { get; set; }
    public int club_coupes_min { get; set; }
    public required string club_ouvert { get; set; }
    public string? IsoPays { get; set; }

    /// <summary>
    /// The country is sent even when it is missing, as "0", whereas the search leaves its pair out.
    /// </summary>
    public override Formulaire ToForm(int old_xml) => base.ToForm(old_xml)
        .Demande("club_creer")
        .Avec("club_nom", club_nom)
        .Avec("club_logo_fond", club_logo_fond)
        .Avec("club_logo_icone", club_logo_icone)
        .Avec("club_description", club_description)
        .Avec("club_coupes_min", club_coupes_min)
        .Avec("club_ouvert", club_ouvert)
        .Avec("club_pays", IsoPays ?? "0");
}

public sealed class PHP_Club_InfoClub() : PHP_Base(SERVICES_CLUB_CLIENT)
{
    public int no_club { get; set; }
    public bool isIa { get; set; }

    /// <summary>
    /// isIa changes only the name of the request; the number goes into the same pair, so both must
    /// be set to match.
    /// </summary>
    public override Formulaire ToForm(int old_xml) => base.ToForm(old_xml)
        .Demande(isIa ? "info_specifique_club_ia" : "info_specifique_club")
        .Avec("no_club", no_club);
}

public sealed class PHP_Club_InfoJoueur() : PHP_Base(SERVICES_CLUB_CLIENT)
{
    public int NoJoueur { get; set; }
    public bool isIa { get; set; }

    public override Formulaire ToForm(int old_xml) => base.ToForm(old_xml)
        .Demande(isIa ? "info_specifique_joueur_ia" : "info_specifique_joueur")
        .Avec("no_joueur_recherche", NoJoueur);
}

public sealed class PHP_Club_MessageDeClub() : PHP_Base(SERVICES_CLUB_CLIENT)
{
    public int no_club { get; set; }
    public required string titre { get; set; }
    public required string texte { get; set; }

    /// <summary>
    /// The title and the text are free, and Avec escapes them: an "&amp;" becomes %26 in the form
    /// and does not begin a new pair.
    /// </summary>
    public override Formulaire ToForm(int old_xml) => base.ToForm(old_xml)
        .Demande("ecrire_message_de_club")
        .Avec("no_club", no_club)
        .Avec("titre", titre)
        .Avec("texte", texte);
}

public sealed class PHP_Club_RefuserInvite() : PHP_Base(SERVICES_CLUB_CLIENT)
{
    public int no_club { get; set; }

    public override Formulaire ToForm(int old_xml) => base.ToForm(old_xml)
        .Demande("refuser_invitation_notif")
        .Avec("no_club", no_club);
}
