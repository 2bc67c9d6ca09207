using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>A request that failed, in the words of <see cref="ComportementErreurs"/>.</summary>
public sealed class ServerFailure(RetourServeur outcome, string? detail = null, int id = -1) : Exception($"{outcome} {detail}")
{
    public RetourServeur Outcome { get; } = outcome;

    public string? Detail { get; } = detail;

    public int ID { get; } = id;
}

/// <summary>Tells a good reply from a refusal and from rubbish.</summary>
public static class ServerReply
{
    // The server's own numbers.
    public const int Suspended = 103;
    public const int LoginExpired = 106;
    public const int AccountExpired = 109;
    public const int DiskFull = 507;
    public const int AccountUnknown = 1003;
    public const int PasswordRefused = 3010;
    public const int NameRefused = 5005;

    /// <summary>The state of a server that takes no new players: those who have an account still get in.</summary>
    public const int NobodyNew = 10;

    private const int open = 2;
    private const int maxExcerpt = 500;

    // Plain words in place of a reply.
    private static readonly (string Mark, RetourServeur Outcome)[] refusals =
    [
        ("INVALID VERSION", RetourServeur.WRONG_VERSION),
        ("INVALID SESSION", RetourServeur.SESSION_LOST),
        ("WRONG DATAS XML", RetourServeur.MULTI_NAVIGATEUR),
    ];

    /// <summary>The server does not go on with the session, and asks for a full login.</summary>
    public static bool WantsLogin(string text) => text.Contains("CHANGE LOGIN", StringComparison.Ordinal) && !IsGood(Parse(text));

    /// <summary>The last request that the server knows, when it wants this one again.</summary>
    public static int? GetResendOrder(JsonMap reply) => reply.GetDictionary("erreur_xml_must_retry")?.GetInt("xml_id");

    /// <summary>Returns a good reply, or an order to send the request again. Anything else throws a <see cref="ServerFailure"/>.</summary>
    public static JsonMap Read(string? text)
    {
        if (string.IsNullOrEmpty(text)) throw new ServerFailure(RetourServeur.JSON_DATA_ERROR, "Retour vide");

        var reply = Parse(text);
        foreach (var (mark, outcome) in refusals)
        {
            // A good reply may contain these words too, as a player's name.
            if (!IsGood(reply) && text.Contains(mark, StringComparison.Ordinal)) throw new ServerFailure(outcome, GetExcerpt(text));
        }

        if (reply is null) throw Unreadable(text);
        if (reply.GetInt("err_navigateur") > 0) throw new ServerFailure(RetourServeur.MULTI_NAVIGATEUR, GetExcerpt(text));
        if (GetResendOrder(reply) is not null) return reply;

        var state = reply.GetInt("etat_jeu", open);
        if (state != open)
        {
            ModelPrincipal.EtatJeu = state;
            throw new ServerFailure(RetourServeur.JEU_FERME);
        }

        if (IsGood(reply)) return reply;

        var id = reply.GetInt("id");
        throw new ServerFailure(id switch
        {
            Suspended => RetourServeur.JOUEUR_SUSPENDU,
            AccountUnknown or AccountExpired => RetourServeur.IDJ_FAIL,
            PasswordRefused => RetourServeur.PASS_FAIL,
            _ => RetourServeur.JSON_DATA_ERROR,
        }, $"{id} {reply.GetString("message")}", id);
    }

    private static JsonMap? Parse(string text) => text.StartsWith('{') ? Json.TryParse(text) as JsonMap : null;

    private static bool IsGood(JsonMap? reply) => reply.GetString("status") == "OK";

    // A script that fails may print its warnings in front of its refusal.
    private static ServerFailure Unreadable(string text) =>
        Parse(text[Math.Max(text.IndexOf('{'), 0)..]) is { } rest
        && rest.GetInt("id") is > 0 and var id
        && rest.GetString("message") is { Length: > 0 } message
            ? new(RetourServeur.JSON_DATA_ERROR, $"{id} {message}", id)
            : new(RetourServeur.JSON_DATA_ERROR, GetExcerpt(text));

    private static string GetExcerpt(string text) => string.Concat(SecretMask.WriteText(text).Take(maxExcerpt));
}
