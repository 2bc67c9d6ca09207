using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>A request that failed, in the words of <see cref="ComportementErreurs"/>.</summary>
public sealed class EchecServeur(RetourServeur cas, string? detail = null, int id = -1) : Exception($"{cas} {detail}")
{
    public RetourServeur Cas { get; } = cas;

    public string? Detail { get; } = detail;

    public int ID { get; } = id;
}

/// <summary>Tells a good reply from a refusal and from rubbish.</summary>
public static class ReponseServeur
{
    // The server's own numbers.
    public const int Suspendu = 103;
    public const int LoginPerime = 106;
    public const int ComptePerime = 109;
    public const int DisquePlein = 507;
    public const int CompteInconnu = 1003;
    public const int PasseRefuse = 3010;
    public const int NomRefuse = 5005;

    /// <summary>Among the states of the game: those who have an account still get in.</summary>
    public const int SansNouveaux = 10;

    private const int ouvert = 2;
    private const int extraitMax = 500;

    // Plain words in place of a reply.
    private static readonly (string Marque, RetourServeur Cas)[] refus =
    [
        ("INVALID VERSION", RetourServeur.WRONG_VERSION),
        ("INVALID SESSION", RetourServeur.SESSION_LOST),
        ("WRONG DATAS XML", RetourServeur.MULTI_NAVIGATEUR),
    ];

    /// <summary>The server does not go on with the session.</summary>
    public static bool VeutUnLogin(string texte) => texte.Contains("CHANGE LOGIN", StringComparison.Ordinal) && !EstBonne(Lu(texte));

    /// <summary>The last request that the server knows, when it wants this one again.</summary>
    public static int? OrdreDeRenvoi(JsonMap reponse) => reponse.GetDictionary("erreur_xml_must_retry")?.GetInt("xml_id");

    /// <summary>The reply or an order to ask again; anything else is an <see cref="EchecServeur"/>.</summary>
    public static JsonMap Lire(string? texte)
    {
        if (string.IsNullOrEmpty(texte)) throw new EchecServeur(RetourServeur.JSON_DATA_ERROR, "Retour vide");

        var reponse = Lu(texte);
        foreach (var (marque, cas) in refus)
        {
            // A good reply may contain these words too, as a player's name.
            if (!EstBonne(reponse) && texte.Contains(marque, StringComparison.Ordinal)) throw new EchecServeur(cas, Extrait(texte));
        }

        if (reponse is null) throw Illisible(texte);
        if (reponse.GetInt("err_navigateur") > 0) throw new EchecServeur(RetourServeur.MULTI_NAVIGATEUR, Extrait(texte));
        if (OrdreDeRenvoi(reponse) is not null) return reponse;

        var etat = reponse.GetInt("etat_jeu", ouvert);
        if (etat != ouvert)
        {
            ModelPrincipal.EtatJeu = etat;
            throw new EchecServeur(RetourServeur.JEU_FERME);
        }

        if (EstBonne(reponse)) return reponse;

        var id = reponse.GetInt("id");
        throw new EchecServeur(id switch
        {
            Suspendu => RetourServeur.JOUEUR_SUSPENDU,
            CompteInconnu or ComptePerime => RetourServeur.IDJ_FAIL,
            PasseRefuse => RetourServeur.PASS_FAIL,
            _ => RetourServeur.JSON_DATA_ERROR,
        }, $"{id} {reponse.GetString("message")}", id);
    }

    private static JsonMap? Lu(string texte) => texte.StartsWith('{') ? Json.TryParse(texte) as JsonMap : null;

    private static bool EstBonne(JsonMap? reponse) => reponse.GetString("status") == "OK";

    // A script that fails may print its warnings in front of its refusal.
    private static EchecServeur Illisible(string texte) =>
        Lu(texte[Math.Max(texte.IndexOf('{'), 0)..]) is { } suite
        && suite.GetInt("id") is > 0 and var id
        && suite.GetString("message") is { Length: > 0 } message
            ? new(RetourServeur.JSON_DATA_ERROR, $"{id} {message}", id)
            : new(RetourServeur.JSON_DATA_ERROR, Extrait(texte));

    private static string Extrait(string texte) => string.Concat(Masque.Texte(texte).Take(extraitMax));
}
