/*
 * Takes a raw request to its finished reply. Handle finds the service by its script, runs Serve in
 * one transaction and turns whatever is thrown into a logged refusal. Serve sends public services
 * straight to Answer, new players to SignUp, and others through admission and the search for a
 * stored reply. Answer picks the handler and builds the envelope; AnswerPlayer surrounds the
 * handler with the season's steps and the common block.
 */
using System.Globalization;

namespace Pellomar.Server;

/// <summary>The way of every request: who asks, was it answered before, who answers, and the envelope of the reply.</summary>
internal sealed class Dispatcher(ServerCore core)
{
    /// <summary>
    /// Used for sign-up replies only; the others are found and kept through the request's Work.
    /// </summary>
    private readonly Replies replies = new();

    public Reply Handle(RawRequest rawRequest)
    {
        var service = Service.All.FirstOrDefault(known => known.Script == rawRequest.Script);
        try
        {
            // Thrown inside the try, so that an unknown script is logged and answered like any
            // other refusal.
            if (service is null) throw Refusal.BadRequest("unknown script");
            return core.Transact(work => Serve(service, rawRequest, work));
        }
        catch (Refusal refusal)
        {
            core.LogRefusal(rawRequest.Sender, $"{service?.Script} refused: {refusal.Message}");
            return refusal.Reply;
        }
        catch (Exception error)
        {
            core.LogRefusal(rawRequest.Sender, $"{service?.Script} failed: {error}");
            return Refusal.After(error).Reply;
        }
    }

    private Reply Serve(Service service, RawRequest rawRequest, Work work)
    {
        var (_, form, origin, sender) = rawRequest;
        if (service.IsPublic) return Answer(new(service, form, origin, work, null));

        var key = RequestKey.Of(service, form);
        // Number 0 means that there is no account yet, so this must come before Admit.
        if (service == Service.Login && form.Int("no_joueur") == 0) return SignUp(key, rawRequest, work);

        var player = Accounts.Admit(service, form, work);
        // A repeated request gets its first reply back and its handler does not run again, so a
        // gift or purchase is not made twice.
        if (Replies.Find(work, player, key, form) is { } stored) return stored;

        var request = new Request(service, form, origin, work, player, sender);
        // Downloads get no envelope and are not kept, so a repeated one is produced anew.
        if (core.Routes.Download(service, form.RequestKind) is { } download) return new(download(request));

        var reply = Answer(request);
        Replies.Keep(work, player, key, form, reply);
        return reply;
    }

    private Reply SignUp(RequestKey key, RawRequest rawRequest, Work work)
    {
        var (_, form, origin, sender) = rawRequest;
        var session = Accounts.SessionOf(form);
        // Looked up before the limits, so a client that repeats its sign-up gets the same account
        // and password even if new players are no longer taken.
        if (replies.FindSecret(session, key) is { } stored) return stored;
        if (!core.Limits.TakesNewPlayers) throw Refusal.NobodyNew;
        if (!core.Limits.AllowAccount(sender)) throw Refusal.Later("too many new accounts");

        var (player, password) = Accounts.Create(work, form.OptionalText("langue"));
        var reply = Answer(new(Service.Login, form, origin, work, player), password);
        // Kept only after the commit, or a failed transaction could leave a reply that names an
        // account which does not exist.
        work.AfterCommit(() => replies.KeepSecret(session, key, reply));
        return reply;
    }

    private Reply Answer(Request request, string? password = null)
    {
        var service = request.Service;

        // The client may turn any request into a login, and leaves its form as it is.
        var requestKind = service.IsLogin ? "" : request.Form.RequestKind;
        var handler = core.Routes.Answer(service, requestKind) ?? throw Refusal.BadField("service_demande");
        var root = service.IsPublic ? handler(request) : AnswerPlayer(request, handler);
        if (password is not null) root["passe"] = password;
        // The kind goes back as a number where it is one: "12" becomes 12, while "club_creer"
        // stays text.
        if (requestKind.Length > 0)
            root["service_demande"] = int.TryParse(requestKind, CultureInfo.InvariantCulture, out var number) ? number : requestKind;

        var reply = new JsonMap(request.Top) { ["status"] = "OK", ["xml_id"] = request.Form.Int("xml_id"), ["heure"] = request.Now };
        // Without a root name the handler's entries go to the top level, where they replace
        // envelope entries of the same name, "status" included.
        if (service.Root is { } name) reply[name] = root;
        else foreach (var (key, value) in root) reply[key] = value;
        return new(Json.Write(reply));
    }

    private JsonMap AnswerPlayer(Request request, Func<Request, JsonMap> handler)
    {
        // Copied before CatchUp, so that cards changed by it count as changed too, not just those
        // the handler touches.
        Card[] cardsBefore = [.. request.Player.Cards];
        SeasonsService.CatchUp(request.Player, request.Work);
        var root = handler(request);
        // Runs before the common block is added, which then shows what it did to the player.
        if (request.WantsEverything) SeasonsService.PlayerCameHome(request.Player, request.Work);
        if (request.Service.HasCommonBlock) CommonBlock.AddTo(root, request, cardsChanged: !cardsBefore.SequenceEqual(request.Player.Cards));
        return root;
    }
}
