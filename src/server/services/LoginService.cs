/*
 * Tells a starting client its languages, addresses and session, then logs the player in. Init
 * comes first: it turns away other protocol versions and decides whether the old session goes on,
 * which login_type tells the client. Login serves the full and the session login alike; it opens
 * the session from the form and answers with the player's ids and the rule sections that have
 * changed.
 */
namespace Pellomar.Server;

/// <summary>The first two requests of every start: where things are, and who the player is.</summary>
public sealed class LoginService : Feature
{
    private const int fullLogin = 1;
    private const int sessionLogin = 2;

    /// <summary>A client whose first or second number differs does not speak the same protocol.</summary>
    public static Version Version { get; } = typeof(LoginService).Assembly.GetName().Version!;

    protected override void Map(Routes routes)
    {
        routes.Map(Service.Init, Init);
        routes.Map(Service.Login, Login);
        routes.Map(Service.LoginSession, Login);
    }

    private JsonMap Init(Request request)
    {
        var form = request.Form;
        // A server of version 1.4 takes clients 1.4.0 and 1.4.9 but refuses 1.5.0; a text that is
        // no version is refused likewise.
        if (!Version.TryParse(form.Text("version_client"), out var client) || (client.Major, client.Minor) != (Version.Major, Version.Minor))
            throw Refusal.OtherVersion;

        // A client that only starts again keeps its session.
        var player = form.Int("no_joueur");

        // The client keeps a damaged one too, and could never start again if it were refused.
        var session = form.OptionalText("session", maxLength: Form.MaxBytes);
        // Both must hold: if the password or the session fails, the client gets a new secret and
        // is told to log in fully.
        var goesOn = Accounts.HasPassword(request.Work, player, form.OptionalText("mdp"))
            && Accounts.HasSession(request.Work, player, session);
        return new()
        {
            ["langues"] = new JsonList(Languages.All(request.Rules).Select(language =>
                new JsonMap { ["code_langue"] = language.Code, ["nom_local"] = language.Name })),
            ["assets"] = new JsonMap { ["url_textes"] = TextsService.Pattern, ["version_textes"] = Core.Get<TextsService>().Version },
            ["services"] = Addresses(request.Origin),
            ["session"] = goesOn ? session : Accounts.NewSecret(),
            ["login_type"] = goesOn ? sessionLogin : fullLogin,
        };
    }

    private JsonMap Addresses(Uri origin)
    {
        var site = origin.GetLeftPart(UriPartial.Authority);
        // Addresses follow the request's origin, so the client comes back to the host it has
        // reached. The entries below are set by key and would replace a service of the same name.
        return new(Service.All.ToDictionary(service => service.Key, service => (object?)service.Script))
        {
            ["master_server_ip"] = origin.Host,
            ["master_server_port"] = origin.Port,
            ["url_site"] = $"{site}/",
            ["has_plain_pages"] = Core.Options.HasPlainPages,
            ["url_google_play_store"] = $"{site}/",
            ["url_terms_and_conditions"] = $"{site}/terms",
            ["url_policies"] = $"{site}/privacy",
            ["url_ecrire_service_clientele"] = $"{site}/support?id={{id_b64}}&ticket={{ticket}}",
        };
    }

    private static JsonMap Login(Request request)
    {
        var player = request.Player;
        Accounts.OpenSession(request.Work, player, Accounts.SessionOf(request.Form));
        player.LastLogin = request.Now;
        request.WantsEverything = true;

        var answer = new JsonMap
        {
            ["idj"] = player.Id,
            ["idj_public"] = player.PublicId,
            ["version_pays"] = Countries.Of(request.Rules).Version,
        };
        // A client that names version 3 of a section where ours is 4 gets that section whole; if
        // none differs, param is left out.
        if (request.Rules.NewerThan(request.Form) is { Count: > 0 } sections) answer["param"] = sections;
        return answer;
    }
}
