/*
 * Fetches the player's friends from the social network and keeps them, along with profiles read
 * one at a time, in memory. GetFriends checks the permission, asks the player for it if allowed,
 * then reads the list, and FinishFriends reports the outcome to the callback held in
 * _completeGetFriends. AfterGetFriends is the way in for code that only wants to wait: its actions
 * queue in OnCompleteGetFriends until DoCompleteGetFriend releases them. While a connection is
 * under way it starts no fetch, but leaves MustGetFriendAfterConnect for OnConnected to act on.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

// The player's friends there.
public static partial class FacebookController
{
    private const string friendsGuard = "facebook_friends";
    private const string friendsFields = $"friends.limit(50){{id,first_name,last_name,{portraitField},gender}}";
    /// <summary>
    /// In seconds: a list 900 seconds old still counts as known in AfterGetFriends, one of 901 does
    /// not.
    /// </summary>
    private const int freshness = 901;

    private static readonly Dictionary<string, AmiFB> _FriendsDatas = [];
    private static readonly CustomEvent OnCompleteGetFriends = new();
    /// <summary>
    /// The account that the last fetch was for, so that a recent list of another account does not
    /// pass as known.
    /// </summary>
    private static string? FriendsFBID;
    private static int LastGetFriend;
    private static bool MustGetFriendAfterConnect;
    private static bool _gettingFriends;
    private static Action<bool>? _completeGetFriends;
    private static bool _askPermGetFriends;
    private static string? _askPermWarning;

    /// <summary>Null until they have been fetched.</summary>
    public static List<AmiFB>? Friends { get; private set; }

    /// <inheritdoc cref="Friends"/>
    public static List<string>? FriendsIDs => Friends?.ConvertAll(friend => friend.idfb);

    /// <summary>Goes on once the friends are known, or cannot be; after <paramref name="timeout"/> seconds at the latest.</summary>
    public static void AfterGetFriends(Action after, float timeout)
    {
        MustGetFriendAfterConnect |= IsConnecting;
        var inProgress = IsConnecting || _gettingFriends;
        var known = FriendsFBID == FB_ID && ModelPrincipal.GetTempsPasseFrom(LastGetFriend) < freshness;
        if (!inProgress && (!IsConnected || known))
        {
            after();
            return;
        }

        OnCompleteGetFriends.AddListener(after);
        // With a timeout of zero or less no timer starts. When the timer fires, it releases all
        // the waiting actions together, not just this one.
        if (timeout > 0) SetTimeout.Add(DoCompleteGetFriend, timeout);
        if (!inProgress) GetFriends(_ => DoCompleteGetFriend(), askPermGetFriends: true, Texts.FriendsSocialConnection, force: true);
    }

    /// <param name="askPermGetFriends">Where the permission is missing, the player is asked for it, with that warning.</param>
    public static void GetFriends(Action<bool>? complete, bool askPermGetFriends, string? askPermWarning, bool force = false)
    {
        // Without force, a list already held is enough whatever its age, and the callback gets
        // true; without a connection it gets false.
        if (!IsConnected || (!force && Friends is not null))
        {
            complete?.Invoke(IsConnected);
            return;
        }

        _completeGetFriends = complete;
        _askPermGetFriends = askPermGetFriends;
        _askPermWarning = askPermWarning;
        if (!_gettingFriends) _GetAllFriends();
    }

    /// <summary>One that cannot be read comes as a record with <see cref="AmiFB.isError"/>.</summary>
    public static void GetFBUserDatas(string? id, Action<AmiFB> OnComplete)
    {
        if (string.IsNullOrEmpty(id)) OnComplete(AmiFB.FromErreurFB("0"));
        else if (GetAmiByID(id) is { } known) OnComplete(known);
        else Read(id, profileFields, reply => OnComplete(Remember(id, reply)));

        // After a failed read, a record that has meanwhile come under this id is preferred to an
        // error record. Either is stored, so the next call for the id answers from memory.
        static AmiFB Remember(string id, JsonMap? reply) =>
            _FriendsDatas[id] = reply is null ? GetAmiByID(id) ?? AmiFB.FromErreurFB(id) : AmiFB.FromObject(reply);
    }

    public static AmiFB? GetAmiByID(string id) => Friends?.Find(friend => friend.idfb == id) ?? _FriendsDatas.GetValueOrDefault(id);

    private static void _GetAllFriends()
    {
        _gettingFriends = true;
        if (grantedPermissions.Contains(friendsPermission)) _GetFriendList();
        else if (_askPermGetFriends) WarnThen(RequestPermission);
        else _FailGetFriends();
    }

    private static void RequestPermission()
    {
        InactivityChecker.PreventResetAfterFocusIn(friendsGuard);
        GetReadPermissions([friendsPermission], _GetFriendList);
    }

    private static void _GetFriendList()
    {
        InactivityChecker.StopPreventResetAfterFocusIn(friendsGuard);
        // The login calls back whatever the player chose, so the permission is checked again here.
        // If it is still missing, the player may start over or give up.
        if (grantedPermissions.Contains(friendsPermission)) Read("me", friendsFields, _GetFriendsCallback);
        else WarnThen(StartOver);
    }

    // The network does not ask twice for what was declined, unless all permissions are given back first.
    private static void StartOver()
    {
        WebScreens.Current?.ShowOverlay();
        grantedPermissions.Clear();
        Network.Query(HttpMethod.Delete, "me/permissions", new Dictionary<string, string>(), _ =>
        {
            WebScreens.Current?.HideOverlay();
            // The permissions were just cleared, so without this _GetAllFriends could only fail.
            _askPermGetFriends = true;
            _GetAllFriends();
        });
    }

    private static void WarnThen(Action yes) => WebScreens.Current?.Ask(
        Texts.SocialAccount, _askPermWarning ?? "", yes: (Texts.TryAgain, yes), no: (Texts.Later, _FailGetFriends),
        onNoReply: _FailGetFriends);

    private static void _GetFriendsCallback(JsonMap? reply)
    {
        // Time and account are noted for a failed reply too, which leaves an empty list:
        // AfterGetFriends then goes on at once for the next 900 seconds instead of asking again.
        LastGetFriend = ModelPrincipal.GetTimeStamp();
        FriendsFBID = FB_ID;
        Friends?.ForEach(friend => friend.Dispose());
        Friends = reply.GetDictionary("friends").GetRecords("data", friend => AmiFB.FromObject(friend)) ?? [];
        foreach (var friend in Friends) _FriendsDatas[friend.idfb] = friend;
        if (reply is null) _FailGetFriends();
        else FinishFriends(isSuccess: true);
    }

    private static void _FailGetFriends()
    {
        WebScreens.Current?.HideOverlay();
        FinishFriends(isSuccess: false);
    }

    private static void FinishFriends(bool isSuccess)
    {
        // The state is reset before the callback runs, so the callback can itself start another
        // fetch.
        _gettingFriends = false;
        _askPermGetFriends = false;
        _askPermWarning = null;
        Completion.Take(ref _completeGetFriends)?.Invoke(isSuccess);
    }

    private static void DoCompleteGetFriend()
    {
        SetTimeout.Remove(DoCompleteGetFriend);
        OnCompleteGetFriends.Invoke();
        OnCompleteGetFriends.RemoveAllListeners();
    }

    private static void ForgetFriends()
    {
        // Null makes an unforced GetFriends fetch again, and the zero time does the same for
        // AfterGetFriends.
        Friends = null;
        LastGetFriend = 0;
    }
}
