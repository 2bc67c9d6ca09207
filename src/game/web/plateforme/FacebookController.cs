/*
 * Signs the player in to the social network through a chain of callbacks and reports the resulting
 * account to the game server. ConnectFB initialises the network where needed, InitFinie decides
 * whether to sign in, HandleFBLoginResult takes the token and asks for the profile, and
 * ConnexionFinie saves the id and sends it. The continuations wait in _onInitComplete and
 * _onLoginComplete, one slot each, so a new connection replaces what an earlier one left there.
 * Abandonner raises InitCanceled and empties both slots; InitFinie and HandleFBLoginResult check
 * that flag before they go on.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>The player's account on the social network, if they want to connect it: the server is told whose it is.</summary>
public static partial class FacebookController
{
    private const string cleCompte = "FBUID";
    private const string gardeConnexion = "facebook";
    private const string gardePermissions = "facebook_permissions";
    private const string permissionAmis = "user_friends";
    private const string champPortrait = "picture.width(100).height(100).type(square){url}";
    private const string champsProfil = $"id,first_name,name,last_name,{champPortrait},gender,locale";
    private const float delaiApresProfil = 1.5f;

    private static readonly string[] permissionsDeLecture = ["public_profile", permissionAmis];
    private static readonly HashSet<string> grantedPermissions = [];
    private static bool InitCanceled;
    private static bool initComplete;
    private static Action? _onInitComplete;
    private static Action? _onLoginComplete;
    private static JsonMap? profil;

    public static bool IsConnected { get; private set; }

    /// <summary>Until the server has been told.</summary>
    public static bool IsConnecting { get; private set; }

    /// <summary>Empty when the account is not connected.</summary>
    public static string FB_ID { get; private set; } = "";

    public static string Fb_name => profil.GetString("name") ?? "";
    public static string Fb_fname => profil.GetString("first_name") ?? "";
    public static string Fb_lname => profil.GetString("last_name") ?? "";
    public static string Fb_gender => profil.GetString("gender") ?? "";
    /// <summary>
    /// Keeps the first two characters of the locale: "fr_FR" gives "fr". A profile whose locale is
    /// missing or shorter gives "en", and no profile gives an empty text.
    /// </summary>
    public static string Fb_lang => profil is null ? "" : profil.GetString("locale") is { Length: >= 2 } locale ? locale[..2] : "en";

    private static IReseauSocial Reseau => Plateforme.ReseauSocial;

    /// <summary>
    /// A saved id means that the last attempt ended connected, and only then is the sign-in forced.
    /// RetenirCompte overwrites it with an empty text after a failure or a logout.
    /// </summary>
    public static void ConnectFBIfPreviouslyConnected(Action? after = null) =>
        ConnectFB(after, force: Memoire.Reglages.GetString(cleCompte).Length > 0);

    /// <param name="force">Signs in even where no session exists.</param>
    public static void ConnectFB(Action? after, bool force)
    {
        // This only shows a message. The chain still runs, and where the network cannot initialise
        // it ends in ConnexionFinie with nobody connected, so after is called all the same.
        if (force && !Reseau.Disponible) EcransDuWeb.Actuels?.AfficheMessage(Textes.IndisponibleIci);

        IsConnecting = true;
        // An earlier Abandonner leaves this flag raised; InitFinie would then return without
        // calling anybody.
        InitCanceled = false;
        initComplete = false;
        _onInitComplete = () => ConnexionFinie(after);
        if (Reseau.EstInitialise) InitFinie(force);
        else Reseau.Init(() => InitFinie(force));
    }

    public static void DecoFB()
    {
        // The logout has to come first: it empties FB_ID, which RetenirCompte then stores. In the
        // other order the account would stay saved and ConnectFBIfPreviouslyConnected would force
        // a sign-in.
        CallFBLogout();
        RetenirCompte();
        ControllerExternalData.SendAction(new PHP_Amis_FacebookConnected());
    }

    public static void OnResetGame()
    {
        Abandonner();
        MustGetFriendAfterConnect = false;
    }

    /// <summary>Asks the player for those of them that are not granted yet.</summary>
    public static void GetReadPermissions(IEnumerable<string> permissions, Action after)
    {
        string[] manquantes = [.. permissions.Except(grantedPermissions)];
        if (manquantes.Length == 0)
        {
            after();
            return;
        }

        InactivityChecker.PreventResetAfterFocusIn(gardePermissions);
        Reseau.LogIn(manquantes, () =>
        {
            IsConnected = Reseau.Jeton is not null;
            InactivityChecker.StopPreventResetAfterFocusIn(gardePermissions);
            if (Reseau.Jeton is { } jeton) Adopter(jeton);
            // Runs whether or not the player has agreed, so the caller must check what was
            // granted.
            after();
        });
    }

    /// <summary>
    /// Static fields outlive a game, so the state of the connection and of the friends is cleared
    /// by hand. InitCanceled stays raised until the next ConnectFB.
    /// </summary>
    internal static void Oublier()
    {
        OnResetGame();
        OublierJoueur();
        OublierAmis();
        IsConnecting = false;
        FriendsFBID = null;
        _gettingFriends = false;
        _completeGetFriends = null;
        _askPermGetFriends = false;
        _askPermWarning = null;
        initComplete = false;
        _FriendsDatas.Clear();
        grantedPermissions.Clear();
        OnCompleteGetFriends.RemoveAllListeners();
    }

    private static void InitFinie(bool force)
    {
        IsConnected = !InitCanceled && Reseau.Jeton is not null;
        if (InitCanceled) return;

        initComplete = Reseau.EstInitialise;
        // Emptied before it is called, so that the callback runs once and can start a new
        // connection without losing the slot it fills.
        var suite = _onInitComplete;
        _onInitComplete = null;
        // An existing session goes through the login even when not forced, since that is where the
        // profile is read. Without a session, only force opens the sign-in.
        if (initComplete && (force || IsConnected)) CallFBLogin(suite);
        else suite?.Invoke();
    }

    private static void CallFBLogin(Action? suite)
    {
        LastGetFriend = 0;
        _onLoginComplete = suite;
        InactivityChecker.PreventResetAfterFocusIn(gardeConnexion);
        if (Reseau.Jeton is null) Reseau.LogIn(permissionsDeLecture, HandleFBLoginResult);
        else HandleFBLoginResult();
    }

    private static void HandleFBLoginResult()
    {
        InactivityChecker.StopPreventResetAfterFocusIn(gardeConnexion);
        // After a cancellation the slot is already empty, so LoginFini calls nobody; after a
        // refused sign-in it carries on to ConnexionFinie.
        if (InitCanceled || Reseau.Jeton is not { } jeton)
        {
            OublierJoueur();
            LoginFini();
            return;
        }

        IsConnected = true;
        // Adopter only adds permissions, so those of an earlier session must go first.
        grantedPermissions.Clear();
        Adopter(jeton);
        Lire("me", champsProfil, _loginInfosComplete);
    }

    private static void _loginInfosComplete(JsonMap? reponse)
    {
        if (reponse is null)
        {
            // A profile that cannot be read undoes the whole sign-in, session included, and the
            // chain ends as not connected.
            Reseau.LogOut();
            OublierJoueur();
            LoginFini();
            return;
        }

        profil = reponse;
        _FriendsDatas[FB_ID] = AmiFB.FromObject(reponse);
        // An Abandonner within these 1.5 seconds empties the slot, and LoginFini then has nothing
        // to call.
        SetTimeout.Add(LoginFini, delaiApresProfil);
    }

    private static void LoginFini()
    {
        var suite = _onLoginComplete;
        _onLoginComplete = null;
        suite?.Invoke();
    }

    /// <summary>
    /// The id is saved and after is called before the server is told, so IsConnecting is still true
    /// inside after. When friends are wanted, the id is sent once GetFriends has answered, whatever
    /// its result. Without a connection no request leaves and ServeurPrevenu runs at once.
    /// </summary>
    private static void ConnexionFinie(Action? after)
    {
        RetenirCompte();
        after?.Invoke();
        if (!IsConnected) ServeurPrevenu();
        else if (MustGetFriendAfterConnect) GetFriends(_ => FBConnected(), askPermGetFriends: true, Textes.AmisConnexionSociale);
        else FBConnected();
        MustGetFriendAfterConnect = false;
    }

    private static void FBConnected() =>
        ControllerExternalData.SendAction(new PHP_Amis_FacebookConnected { id_fb = FB_ID, callback_empty = ServeurPrevenu });

    private static void ServeurPrevenu()
    {
        IsConnecting = false;
        DoCompleteGetFriend();
    }

    private static void CallFBLogout()
    {
        Abandonner();
        OublierAmis();
        OublierJoueur();
        if (Reseau is { EstInitialise: true, Jeton: not null }) Reseau.LogOut();
        // Comes last, so that the listeners find the account and the friends already forgotten.
        OnCompleteGetFriends.Invoke();
    }

    /// <summary>Hands over null for a query that has failed.</summary>
    private static void Lire(string noeud, string champs, Action<JsonMap?> lu)
    {
        var parametres = new Dictionary<string, string> { ["fields"] = champs, ["access_token"] = Reseau.Jeton?.Valeur ?? "" };
        Reseau.Query(HttpMethod.Get, noeud, parametres, reponse =>
        {
            // An empty map counts as a failure, as does a result that comes with an error: lu then
            // takes null.
            var bonne = reponse is { Erreur: null, Resultat.Count: > 0 };
            if (!bonne) Log.Warn($"Error {reponse.Erreur}");
            lu(bonne ? reponse.Resultat : null);
        });
    }

    private static void Adopter(JetonSocial jeton)
    {
        FB_ID = jeton.Utilisateur;
        grantedPermissions.UnionWith(jeton.Permissions);
    }

    private static void Abandonner()
    {
        InitCanceled = true;
        IsConnecting = false;
        _onInitComplete = null;
        _onLoginComplete = null;
    }

    private static void OublierJoueur()
    {
        IsConnected = false;
        FB_ID = "";
        profil = null;
    }

    private static void RetenirCompte()
    {
        Memoire.Reglages.Set(cleCompte, FB_ID);
        Memoire.Reglages.Save();
    }
}
