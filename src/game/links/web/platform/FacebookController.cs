/*
 * Connects the player's social network account, keeps its id, profile and permissions, and tells
 * the game server. ConnectFB initialises the network, then signs in or takes up an existing
 * session, reads the profile and ends in OnConnected, which stores the id and reports it. The
 * caller's action travels in _onInitComplete, then in _onLoginComplete; a failed step still passes
 * it on, with IsConnected false. CancelConnection empties both slots and sets InitCanceled, which
 * lasts until the next ConnectFB.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>The player's account on the social network, if they want to connect it: the server is told whose it is.</summary>
public static partial class FacebookController
{
    private const string accountKey = "FBUID";
    private const string connectionGuard = "facebook";
    private const string permissionsGuard = "facebook_permissions";
    private const string friendsPermission = "user_friends";
    private const string portraitField = "picture.width(100).height(100).type(square){url}";
    private const string profileFields = $"id,first_name,name,last_name,{portraitField},gender,locale";
    private const float delayAfterProfile = 1.5f;

    private static readonly string[] readPermissions = ["public_profile", friendsPermission];
    /// <summary>
    /// ApplyToken only adds to this set, so it must be cleared wherever permissions may have been
    /// lost.
    /// </summary>
    private static readonly HashSet<string> grantedPermissions = [];
    private static bool InitCanceled;
    private static bool initComplete;
    private static Action? _onInitComplete;
    private static Action? _onLoginComplete;
    private static JsonMap? profile;

    public static bool IsConnected { get; private set; }

    /// <summary>True until the server has been told of the account.</summary>
    public static bool IsConnecting { get; private set; }

    /// <summary>Empty when the account is not connected.</summary>
    public static string FB_ID { get; private set; } = "";

    public static string Fb_name => profile.GetString("name") ?? "";
    public static string Fb_fname => profile.GetString("first_name") ?? "";
    public static string Fb_lname => profile.GetString("last_name") ?? "";
    public static string Fb_gender => profile.GetString("gender") ?? "";
    /// <summary>
    /// A locale of fr_FR gives fr. A profile whose locale is missing or shorter than two characters
    /// gives en, and no profile gives an empty text.
    /// </summary>
    public static string Fb_lang => profile is null ? "" : profile.GetString("locale") is { Length: >= 2 } locale ? locale[..2] : "en";

    private static ISocialNetwork Network => Platform.SocialNetwork;

    /// <summary>
    /// Without a stored id the network is still initialised, and a session that it already holds is
    /// still used; only the sign-in is left out.
    /// </summary>
    public static void ConnectFBIfPreviouslyConnected(Action? after = null) =>
        ConnectFB(after, force: DeviceStore.Settings.GetString(accountKey).Length > 0);

    /// <param name="force">Signs in even where no session exists.</param>
    public static void ConnectFB(Action? after, bool force)
    {
        // The message does not end the call. With a service that cannot initialise, OnInitDone
        // goes straight to OnConnected, so the caller's action still runs and IsConnecting falls
        // back to false.
        if (force && !Network.IsAvailable) WebScreens.Current?.ShowMessage(Texts.UnavailableHere);

        IsConnecting = true;
        InitCanceled = false;
        initComplete = false;
        _onInitComplete = () => OnConnected(after);
        if (Network.IsInitialized) OnInitDone(force);
        else Network.Init(() => OnInitDone(force));
    }

    public static void DecoFB()
    {
        // This must come first: it empties FB_ID, so that RememberAccount stores an empty id and
        // the next start does not force a sign-in.
        CallFBLogout();
        RememberAccount();
        ControllerExternalData.SendAction(new PHP_Amis_FacebookConnected());
    }

    public static void OnResetGame()
    {
        // Stops what is under way but leaves a finished connection alone: IsConnected, FB_ID and
        // the stored account stay.
        CancelConnection();
        MustGetFriendAfterConnect = false;
    }

    /// <summary>Asks the player for those of them that are not granted yet.</summary>
    public static void GetReadPermissions(IEnumerable<string> permissions, Action after)
    {
        string[] missing = [.. permissions.Except(grantedPermissions)];
        if (missing.Length == 0)
        {
            after();
            return;
        }

        InactivityChecker.PreventResetAfterFocusIn(permissionsGuard);
        Network.LogIn(missing, () =>
        {
            IsConnected = Network.Token is not null;
            InactivityChecker.StopPreventResetAfterFocusIn(permissionsGuard);
            if (Network.Token is { } token) ApplyToken(token);
            // Runs whether or not the player agreed, so the caller has to look in
            // grantedPermissions, as _GetFriendList does.
            after();
        });
    }

    internal static void Forget()
    {
        OnResetGame();
        ForgetPlayer();
        ForgetFriends();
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

    private static void OnInitDone(bool force)
    {
        IsConnected = !InitCanceled && Network.Token is not null;
        if (InitCanceled) return;

        initComplete = Network.IsInitialized;
        var next = Completion.Take(ref _onInitComplete);
        // An existing session goes through the login step even without force, since the profile is
        // read there.
        if (initComplete && (force || IsConnected)) CallFBLogin(next);
        else next?.Invoke();
    }

    private static void CallFBLogin(Action? next)
    {
        // Makes the friends list count as out of date, so the next AfterGetFriends on this
        // connection fetches it anew.
        LastGetFriend = 0;
        _onLoginComplete = next;
        InactivityChecker.PreventResetAfterFocusIn(connectionGuard);
        if (Network.Token is null) Network.LogIn(readPermissions, HandleFBLoginResult);
        else HandleFBLoginResult();
    }

    private static void HandleFBLoginResult()
    {
        InactivityChecker.StopPreventResetAfterFocusIn(connectionGuard);
        if (InitCanceled || Network.Token is not { } token)
        {
            // After a cancellation the slot is already empty, and OnLoginDone then calls nothing.
            ForgetPlayer();
            OnLoginDone();
            return;
        }

        IsConnected = true;
        grantedPermissions.Clear();
        // Sets FB_ID before the profile is asked for, because _loginInfosComplete files the
        // player's own record under it.
        ApplyToken(token);
        Read("me", profileFields, _loginInfosComplete);
    }

    private static void _loginInfosComplete(JsonMap? reply)
    {
        if (reply is null)
        {
            // An account whose profile cannot be read is treated as not connected, and OnConnected
            // then stores an empty id.
            Network.LogOut();
            ForgetPlayer();
            OnLoginDone();
            return;
        }

        profile = reply;
        _FriendsDatas[FB_ID] = AmiFB.FromObject(reply);
        // During this delay IsConnected and IsConnecting are both true, so AfterGetFriends queues
        // its actions.
        SetTimeout.Add(OnLoginDone, delayAfterProfile);
    }

    private static void OnLoginDone()
    {
        Completion.Take(ref _onLoginComplete)?.Invoke();
    }

    private static void OnConnected(Action? after)
    {
        RememberAccount();
        // Runs while IsConnecting is still true: if it calls AfterGetFriends, that sets
        // MustGetFriendAfterConnect, which is read just below. The friends are then fetched before
        // the server is told, and FBConnected follows even if that fetch fails.
        after?.Invoke();
        if (!IsConnected) OnServerTold();
        else if (MustGetFriendAfterConnect) GetFriends(_ => FBConnected(), askPermGetFriends: true, Texts.FriendsSocialConnection);
        else FBConnected();
        MustGetFriendAfterConnect = false;
    }

    private static void FBConnected() =>
        ControllerExternalData.SendAction(new PHP_Amis_FacebookConnected { id_fb = FB_ID, callback_empty = OnServerTold });

    private static void OnServerTold()
    {
        IsConnecting = false;
        // Releases the actions queued during the connection, also when there is no account to
        // report.
        DoCompleteGetFriend();
    }

    private static void CallFBLogout()
    {
        CancelConnection();
        ForgetFriends();
        ForgetPlayer();
        if (Network is { IsInitialized: true, Token: not null }) Network.LogOut();
        OnCompleteGetFriends.Invoke();
    }

    /// <summary>Hands over null for a query that has failed.</summary>
    private static void Read(string node, string fields, Action<JsonMap?> done)
    {
        var parameters = new Dictionary<string, string> { ["fields"] = fields, ["access_token"] = Network.Token?.Value ?? "" };
        Network.Query(HttpMethod.Get, node, parameters, reply =>
        {
            // A reply without an error but with no fields counts as failed too, so callers that
            // get a map can rely on at least one entry.
            var isGood = reply is { Error: null, Result.Count: > 0 };
            if (!isGood) Log.Warn($"Error {reply.Error}");
            done(isGood ? reply.Result : null);
        });
    }

    private static void ApplyToken(SocialToken token)
    {
        FB_ID = token.User;
        grantedPermissions.UnionWith(token.Permissions);
    }

    private static void CancelConnection()
    {
        InitCanceled = true;
        IsConnecting = false;
        _onInitComplete = null;
        _onLoginComplete = null;
    }

    private static void ForgetPlayer()
    {
        IsConnected = false;
        FB_ID = "";
        profile = null;
    }

    private static void RememberAccount()
    {
        DeviceStore.Settings.Set(accountKey, FB_ID);
        DeviceStore.Settings.Save();
    }
}
