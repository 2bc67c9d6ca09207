using Pellomar.Game.Util;
using static Pellomar.Game.Models.ModelPrincipal;

namespace Pellomar.Game.Web;

/// <summary>A request that failed, in the words of <see cref="ComportementErreurs"/>.</summary>
public sealed class EchecServeur(RetourServeur cas, string? message = null, int id = -1) : Exception(message ?? $"{cas}")
{
    public RetourServeur Cas { get; } = cas;

    public int ID { get; } = id;
}

/// <summary>Tells a good reply from a refusal and from rubbish.</summary>
public static class ReponseServeur
{
    private const int ouvert = 2;

    // Plain words in place of a reply.
    private static readonly (string Marque, RetourServeur Cas)[] refus =
    [
        ("INVALID VERSION", RetourServeur.WRONG_VERSION),
        ("INVALID SESSION", RetourServeur.SESSION_LOST),
        ("WRONG DATAS XML", RetourServeur.MULTI_NAVIGATEUR),
    ];

    /// <summary>The reply, or an <see cref="EchecServeur"/>.</summary>
    public static JsonMap Lire(string? texte)
    {
        if (Json.TryParse(texte) is not JsonMap reponse)
        {
            // Looked for only here: in a good reply they may be a player's name.
            foreach (var (marque, cas) in refus)
                if (texte?.Contains(marque, StringComparison.Ordinal) == true) throw new EchecServeur(cas);
            throw new EchecServeur(RetourServeur.JSON_DATA_ERROR, $"unreadable reply of {texte?.Length ?? 0} characters");
        }

        if (reponse.GetInt("err_navigateur") > 0) throw new EchecServeur(RetourServeur.MULTI_NAVIGATEUR);
        if (reponse.GetInt("etat_jeu", ouvert) is not ouvert and var etat)
        {
            EtatJeu = etat;
            throw new EchecServeur(RetourServeur.JEU_FERME);
        }

        if (reponse.GetString("status") == "OK") return reponse;

        var id = reponse.GetInt("id");
        throw new EchecServeur(id switch
        {
            103 => RetourServeur.JOUEUR_SUSPENDU,
            1003 => RetourServeur.IDJ_FAIL,
            3010 => RetourServeur.PASS_FAIL,
            _ => RetourServeur.JSON_DATA_ERROR,
        }, $"{id} {reponse.GetString("message")}", id);
    }
}
