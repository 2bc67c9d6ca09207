/*
 * Builds the requests to the SERVICES_CLUB_CLIENT service: searching for and creating clubs,
 * reading about a club or a player, posting a club message and declining an invitation. Each class
 * adds its pairs to those of the base in ToForm and names its request by a text passed to For, not
 * by an enum number. The search chooses its pairs by the criteria filled in, while the others send
 * a fixed set.
 */
using static Pellomar.Game.Models.ParamServeur.ActionsServeur;

namespace Pellomar.Game.Web;

/// <summary>Searches for clans. A criterion that keeps its first value is left out.</summary>
public sealed class PHP_Club_ChercheClub() : PHP_Base(SERVICES_CLUB_CLIENT)
{
    /// <summary>For <see cref="Ouvert"/>: all but the private ones, unless a name is looked for.</summary>
    public const int NotPrivate = -2;

    /// <summary>
    /// Read only while CoupesMax is 0 or less.
    /// </summary>
    public int CoupesMin { get; set; }
    public int CoupesMax { get; set; }
    public int CoupesSomme { get; set; }
    public string? Pays { get; set; }

    /// <summary>1 open, 0 not.</summary>
    public int Ouvert { get; set; } = -1;
    /// <summary>
    /// 0 is left out just like -1, since ToForm sends only a number above 0.
    /// </summary>
    public int MembreMin { get; set; } = -1;
    public int MembreMax { get; set; } = -1;
    public string? NomClub { get; set; }

    public override RequestForm ToForm(int old_xml)
    {
        var form = base.ToForm(old_xml).For("recherche_de_club");
        // One limit goes out, under the name coupe_min in both cases, and its sign gives the
        // direction: CoupesMax 500 with CoupesMin 200 sends 500 and <=. With both at 0 the pairs
        // are still sent, as 0 and >=.
        if (CoupesMax > 0) form.With("coupe_min", CoupesMax).With("coupe_min_sign", "<=");
        else form.With("coupe_min", CoupesMin).With("coupe_min_sign", ">=");
        if (CoupesSomme > 0) form.With("coupe", CoupesSomme).With("coupe_sign", ">=");
        form.WithIfFilled("pays_de_recherche", Pays);
        // 1 has to be matched before >= 0, which would take it as well. 0 sends non, and
        // NotPrivate without a name sends nonprive. -1, or NotPrivate with a name, gives null, for
        // which WithIfFilled adds no pair.
        form.WithIfFilled("ouvert", Ouvert switch
        {
            1 => "oui",
            >= 0 => "non",
            NotPrivate when string.IsNullOrEmpty(NomClub) => "nonprive",
            _ => null,
        });
        if (MembreMin > 0) form.With("membre_min", MembreMin);
        if (MembreMax > 0) form.With("membre_max", MembreMax);
        return form.WithIfFilled("nom_specifique", NomClub);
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
    /// <summary>
    /// Null is sent as "0"; an empty text stays empty.
    /// </summary>
    public string? IsoPays { get; set; }

    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml)
        .For("club_creer")
        .With("club_nom", club_nom)
        .With("club_logo_fond", club_logo_fond)
        .With("club_logo_icone", club_logo_icone)
        .With("club_description", club_description)
        .With("club_coupes_min", club_coupes_min)
        .With("club_ouvert", club_ouvert)
        .With("club_pays", IsoPays ?? "0");
}

public sealed class PHP_Club_InfoClub() : PHP_Base(SERVICES_CLUB_CLIENT)
{
    public int no_club { get; set; }
    /// <summary>
    /// Changes only the name of the request; the number goes out as no_club either way.
    /// </summary>
    public bool isIa { get; set; }

    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml)
        .For(isIa ? "info_specifique_club_ia" : "info_specifique_club")
        .With("no_club", no_club);
}

public sealed class PHP_Club_InfoJoueur() : PHP_Base(SERVICES_CLUB_CLIENT)
{
    public int NoJoueur { get; set; }
    /// <summary>
    /// Chooses between two request names, as in PHP_Club_InfoClub; the pair no_joueur_recherche
    /// stays the same.
    /// </summary>
    public bool isIa { get; set; }

    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml)
        .For(isIa ? "info_specifique_joueur_ia" : "info_specifique_joueur")
        .With("no_joueur_recherche", NoJoueur);
}

public sealed class PHP_Club_MessageDeClub() : PHP_Base(SERVICES_CLUB_CLIENT)
{
    public int no_club { get; set; }
    public required string titre { get; set; }
    public required string texte { get; set; }

    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml)
        .For("ecrire_message_de_club")
        .With("no_club", no_club)
        .With("titre", titre)
        .With("texte", texte);
}

public sealed class PHP_Club_RefuserInvite() : PHP_Base(SERVICES_CLUB_CLIENT)
{
    public int no_club { get; set; }

    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml)
        .For("refuser_invitation_notif")
        .With("no_club", no_club);
}
