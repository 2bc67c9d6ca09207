using Microsoft.AspNetCore.Http;

namespace Pellomar.Server;

public sealed record Letter(int Number, string Subject, string Text, int At, bool IsFromPlayer, bool IsRead = false);

/// <summary>A player's letters, the oldest first.</summary>
public sealed class Letters : IPlayerPart
{
    private const int kept = 40;

    public static string Key => "letters";

    public List<Letter> All { get; init; } = [];

    public int Unread => All.Count(letter => letter is { IsFromPlayer: false, IsRead: false });

    public void Add(string subject, string text, int now, bool isFromPlayer, bool isRead = false)
    {
        All.Add(new((All.LastOrDefault()?.Number ?? 0) + 1, subject, text, now, isFromPlayer, isRead));
        if (All.Count > kept) All.RemoveAt(0);
    }
}

/// <summary>
/// A player's letters to whoever runs the server, who finds them in a file. They are kept with the account too, and each gets a receipt.
/// </summary>
public sealed class Mailbox : Feature
{
    public const string FileName = "letters.txt";

    private const int lettersPerDay = 3, day = 86400;
    private const string formType = "application/x-www-form-urlencoded";
    private const string unread = "messages_crm_non_lus", noRight = "droit_de_postage_insuffisants";

    /// <summary>
    /// By player: the ticket with which their browser may write one letter in their name. The number in the page's address proves nothing.
    /// </summary>
    private readonly Dictionary<int, string> tickets = [];

    /// <summary>
    /// A letter from the support's page. False when it could not be stored, its ticket is not known, or it is one too many or too long.
    /// </summary>
    public bool WriteByTicket(string? ticket, string subject, string text)
    {
        var isStored = false;
        Core.TryTransact("a letter", work =>
        {
            var writer = tickets.FirstOrDefault(held => held.Value == ticket).Key;
            if (subject.Length <= TextLimits.Title && text.Length <= TextLimits.SupportMessage && tickets.Remove(writer)
                && Store(work.Players[writer], subject, text))
                work.AfterCommit(() => isStored = true);
        });
        return isStored;
    }

    /// <summary>The page on which a player writes a letter, and what that page sends.</summary>
    public async Task ServeForm(HttpContext context)
    {
        // A form that could hold files is not read: many small ones take thousands of times their size in memory.
        if (!HttpMethods.IsPost(context.Request.Method) || context.Request.GetTypedHeaders().ContentType?.MediaType != formType)
        {
            await Routes.SendFile(context, "pages/support.html");
            return;
        }

        var form = await context.Request.ReadFormAsync(context.RequestAborted);
        using var turn = await Core.Limits.RequestTurn(PeerAddress.Of(context.Connection));
        var isStored = WriteByTicket(context.Request.Query["ticket"], $"{form["sujet"]}", $"{form["message"]}");
        context.Response.Redirect(isStored ? "/support#sent" : "/support#refused");
    }

    public override void Describe(Request request, JsonMap block)
    {
        if (request.WantsEverything) block.GetDictionary("data_joueur")![unread] = request.Player.Part<Letters>().Unread;
    }

    protected override void Map(Routes routes)
    {
        routes.Map(Service.Mailbox, MailboxRequest.List, List);
        routes.Map(Service.Mailbox, MailboxRequest.MarkRead, MarkRead);
        routes.Map(Service.Mailbox, MailboxRequest.Write, Write);
        routes.Map(Service.Mailbox, MailboxRequest.HandOutTicket, HandOutTicket);
    }

    private static bool MayWrite(Player player) =>
        player.Part<Letters>().All.Count(letter => letter.IsFromPlayer && player.Work.Now - letter.At < day) < lettersPerDay;

    private static JsonMap List(Request request) => new()
    {
        ["messages"] = new JsonList(request.Player.Part<Letters>().All.Select(letter => new JsonMap
        {
            ["no_message"] = letter.Number,
            ["sujet"] = letter.Subject,
            ["message"] = letter.Text,
            ["heure_expedition"] = letter.At,
            ["etat"] = letter.IsFromPlayer ? "POUR_AGENT" : letter.IsRead ? "POUR_CLIENT_lu" : "POUR_CLIENT",
        })),
    };

    private static JsonMap MarkRead(Request request)
    {
        var letters = request.Player.Part<Letters>();
        var number = request.Form.Int("no_message");
        var place = letters.All.FindIndex(letter => letter.Number == number);
        if (place >= 0) letters.All[place] = letters.All[place] with { IsRead = true };
        return new() { [unread] = letters.Unread };
    }

    private JsonMap HandOutTicket(Request request) => MayWrite(request.Player) && Core.Limits.AllowLetter(request.Sender)
        ? new() { ["status"] = "OK", ["ticket"] = tickets[request.Player.Id] = Accounts.NewSecret() }
        : new() { ["status"] = noRight };

    private JsonMap Write(Request request)
    {
        var isStored = Core.Limits.AllowLetter(request.Sender)
            && Store(request.Player, request.Form.Text("sujet", TextLimits.Title), request.Form.Text("message", TextLimits.SupportMessage));
        return new() { ["status"] = isStored ? "OK" : noRight };
    }

    private bool Store(Player player, string subject, string text)
    {
        if (!MayWrite(player)) return false;

        var letters = player.Part<Letters>();
        var receipt = GameText.For(player, "receipt");
        letters.Add(subject, text, player.Work.Now, isFromPlayer: true);

        // Unread, it would be announced as an answer.
        letters.Add(receipt.Title, receipt.Text, player.Work.Now, isFromPlayer: false, isRead: true);
        player.Work.AfterCommit(() => Deliver($"player {player.Id} writes: {Names.Clean($"[{subject}] {text}")}"));
        return true;
    }

    private void Deliver(string letter)
    {
        if (Core.Options.Folder is not { } folder)
        {
            Core.Options.Log(letter);
            return;
        }

        var path = Path.Combine(folder, FileName);
        var options = new FileStreamOptions { Mode = FileMode.Append, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        try
        {
            using (var file = new StreamWriter(path, options)) file.WriteLine($"{Core.Options.Clock.GetUtcNow():u} {letter}");
            Core.Options.Log($"a letter has come: {path}");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Core.Options.Log($"{letter} ({error.Message})");
        }
    }
}
