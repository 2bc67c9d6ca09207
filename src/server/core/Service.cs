namespace Pellomar.Server;

/// <summary>A script of the web service.</summary>
/// <param name="Key">Its name in the first reply, which tells the client where it is.</param>
/// <param name="Root">The object of the reply that holds the answer; none when the answer stands at the top.</param>
/// <param name="HasCommonBlock">Its answers carry the common block.</param>
public record Service(string Key, string? Root, bool HasCommonBlock = false)
{
    public static readonly Service Init = new("init", "init");
    public static readonly Service Login = new("login", "login", HasCommonBlock: true);
    public static readonly Service LoginSession = new("login_session", "login_session", HasCommonBlock: true);
    public static readonly Service Match = new("gestion_partie_client", "CLIENT__gestion_partie", HasCommonBlock: true);
    public static readonly Service LocalMatch = new("gestion_partie_game_server", "CLIENT__gestion_partie");
    public static readonly Service<ShopRequest> Shop = new("services_boutique", "CLIENT__boutique", HasCommonBlock: true);
    public static readonly Service GameServiceLink = new("sync_game_center", "CLIENT__sync_game_center");
    public static readonly Service<MenuRequest> Menu = new("services_menu", "CLIENT__services_menu", HasCommonBlock: true);
    public static readonly Service<CardsRequest> Cards = new("services_cartes", "CLIENT__services_cartes", HasCommonBlock: true);
    public static readonly Service Clans = new("services_club", "CLIENT__service_club");
    public static readonly Service<MailboxRequest> Mailbox = new("services_messages", "CLIENT__services_messages");
    public static readonly Service<FriendsRequest> Friends = new("services_amis", "CLIENT__service_amis_liste", HasCommonBlock: true);
    public static readonly Service Rankings = new("services_classement", "CLIENT__aff_classement");
    public static readonly Service Notifications = new("services_notifs_internes", "CLIENT__aff_notifs_internes");
    public static readonly Service Push = new("services_notifs_push", "CLIENT__mise_a_jour_notif_push_info");
    public static readonly Service Texts = new("service_get_textes", null);
    public static readonly Service<IslandRequest> Island = new("service_ile_aux_champis", "CLIENT__services_iac", HasCommonBlock: true);

    /// <summary>Every service, in the order of the client's numbers.</summary>
    public static IReadOnlyList<Service> All { get; } =
    [
        Init, Login, LoginSession, Match, LocalMatch, Shop, GameServiceLink, Menu, Cards, Clans, Mailbox, Friends, Rankings,
        Notifications, Push, Texts, Island,
    ];

    public string Script { get; } = Key + ".php";

    public bool IsLogin => this == Login || this == LoginSession;

    /// <summary>Answered without an account.</summary>
    public bool IsPublic => this == Init || this == Texts;
}

/// <summary>A service whose requests are numbered.</summary>
public sealed record Service<TRequest>(string Key, string? Root, bool HasCommonBlock = false) : Service(Key, Root, HasCommonBlock)
    where TRequest : struct, Enum;
