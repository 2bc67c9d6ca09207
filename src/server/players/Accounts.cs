using System.Security.Cryptography;
using System.Text;

namespace Pellomar.Server;

/// <summary>What a new player owns.</summary>
public sealed record NewPlayer(int Gems, int Flowers, int Wands, Deck Deck);

/// <summary>Makes accounts, and checks their passwords and sessions, of which only the digests are stored.</summary>
public static class Accounts
{
    private const int secretBytes = 32;
    private const int publicIdLength = 8;

    // Read aloud and typed by hand: no 0 and O, no 1 and I.
    private const string publicIdSigns = "23456789ABCDEFGHJKLMNPQRSTUVWXYZ";

    public static string NewSecret() => RandomNumberGenerator.GetHexString(2 * secretBytes, lowercase: true);

    /// <summary>Makes a new account. Its password cannot be asked for again: only the digest is stored.</summary>
    public static (Player Player, string Password) Create(Work work, string? language = null)
    {
        var start = work.Rules.Numbers<NewPlayer>("new_player");
        var spoken = Languages.Find(work.Rules, language) ?? Languages.All(work.Rules)[0];
        var password = NewSecret();
        var player = work.Players.Add(new()
        {
            PublicId = NewPublicId(work),
            CreatedAt = work.Now,
            Language = spoken.Code,
            Country = spoken.Country,
            Gems = start.Gems,
            Flowers = start.Flowers,
            Wands = start.Wands,
            Decks = [.. Enumerable.Range(0, work.Rules.Levels.Max(level => level.Decks)).Select(_ => start.Deck.Copy())],
        }, Digest(password));

        foreach (var card in start.Deck.Fighters.Select(CardId.Fighter).Concat(start.Deck.Mushrooms.Select(CardId.Mushroom)))
            player.AddCards(card, copies: 0);
        return (player, password);
    }

    /// <summary>For whoever holds the server's folder: no request leads here. Null for an unknown player.</summary>
    public static string? RenewPassword(Work work, int player)
    {
        if (work.Players.Find(player) is null) return null;

        var password = NewSecret();
        work.Db.Execute($"UPDATE players SET password_hash = {Digest(password)} WHERE id = {player}");
        return password;
    }

    public static bool HasPassword(Work work, int player, string? password) =>
        Matches(work.Db.Scalar<byte[]>($"SELECT password_hash FROM players WHERE id = {player}"), password);

    /// <summary>A player has one session: that of the latest login.</summary>
    public static bool HasSession(Work work, int player, string? session) =>
        Matches(work.Db.Scalar<byte[]>($"SELECT session_hash FROM players WHERE id = {player}"), session);

    public static void OpenSession(Work work, Player player, string session) =>
        work.Db.Execute($"UPDATE players SET session_hash = {Digest(session)} WHERE id = {player.Id}");

    internal static string SessionOf(Form form) =>
        form.OptionalText("session") is { Length: 2 * secretBytes } session ? session : throw Refusal.NoSession;

    /// <summary>The player who asks, or a refusal.</summary>
    internal static Player Admit(Service service, Form form, Work work)
    {
        var player = work.Players.Find(form.Int("no_joueur")) ?? throw Refusal.UnknownAccount;
        if (!HasPassword(work, player.Id, form.OptionalText("mdp"))) throw Refusal.WrongPassword;
        if (player.IsSuspended) throw Refusal.Suspended;

        var session = SessionOf(form);
        if (service == Service.Login || HasSession(work, player.Id, session)) return player;
        throw service == Service.LoginSession ? Refusal.FullLoginNeeded : Refusal.OtherDevice;
    }

    // An invitation works by this id alone: nobody must be able to work it out from the random draws that their own pots show them.
    private static string NewPublicId(Work work)
    {
        while (true)
        {
            var id = RandomNumberGenerator.GetString(publicIdSigns, publicIdLength);
            if (work.Players.FindByPublicId(id) is null) return id;
        }
    }

    private static bool Matches(byte[]? digest, string? secret) =>
        digest is not null && secret is not null && CryptographicOperations.FixedTimeEquals(digest, Digest(secret));

    private static byte[] Digest(string secret) => SHA256.HashData(Encoding.UTF8.GetBytes(secret));
}
