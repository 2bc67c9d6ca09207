using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Pellomar.Server;

/// <summary>
/// Ends a request as a whole and undoes what it did; most refusals make the client start again. A "no" by the rules of the game, such
/// as too few gems, is not a refusal: it is an ordinary answer with its status word.
/// </summary>
public sealed class Refusal : Exception
{
    /// <summary>The client's number for a short break: it tells the player of one, and lets them try again soon.</summary>
    private const int shortBreak = 1;

    /// <summary>Our own number for a server that takes nobody new. A game that does not know it speaks of a longer break.</summary>
    private const int nobodyNew = 10;

    public Refusal(int id, string message) : this(message, new JsonMap { ["status"] = "KO", ["id"] = id, ["message"] = message }) { }

    private Refusal(string marker) : base(marker) => Reply = new(marker);

    private Refusal(string message, JsonMap reply) : base(message) => Reply = new(Json.Write(reply));

    public Reply Reply { get; }

    public static Refusal Suspended => new(103, "account suspended");
    public static Refusal UnknownAccount => new(1003, "unknown account");
    public static Refusal WrongPassword => new(3010, "wrong password");
    public static Refusal NameRefused => new(5005, "name refused");
    public static Refusal Broken => new(500, "server error");
    public static Refusal DiskFull => new(507, "disk full");
    public static Refusal NobodyNew => Closed("no new accounts", nobodyNew);

    public static Refusal NoSession => new("INVALID SESSION");
    public static Refusal OtherDevice => new("WRONG DATAS XML");
    public static Refusal OtherVersion => new("INVALID VERSION");
    public static Refusal FullLoginNeeded => new("CHANGE LOGIN");

    /// <summary>The refusal to answer with after a fault of the server's.</summary>
    public static Refusal After(Exception fault) => fault switch
    {
        SqliteException { SqliteErrorCode: raw.SQLITE_FULL } => DiskFull,
        _ when Database.IsLocked(fault) => Later("the database is locked"),
        _ => Broken,
    };

    /// <summary>A refusal for now: the same request may be granted in a while.</summary>
    public static Refusal Later(string why) => Closed(why, shortBreak);

    /// <summary>Something that the game's own client never asks.</summary>
    /// <param name="why">In our words: it is logged, so nothing of the input belongs in it.</param>
    public static Refusal BadRequest(string why) => new(400, why);

    public static Refusal BadField(string name) => BadRequest($"bad field {name}");

    private static Refusal Closed(string why, int state) => new(why, new JsonMap { ["status"] = "KO", ["etat_jeu"] = state });
}
