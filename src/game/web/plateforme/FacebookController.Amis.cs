/*
 * Fetches the player's friends from the social network and remembers them. GetFriends leads
 * through _GetAllFriends, which checks the permission and may ask for it, to _GetFriendList and
 * _GetFriendsCallback; success and failure both end in FinirAmis, which calls the callback kept in
 * _completeGetFriends. AfterGetFriends sits on top for callers that only want to go on, with a
 * time limit. GetFBUserDatas reads single profiles and shares the _FriendsDatas cache.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

// The player's friends there.
public static partial class FacebookController
{
    private const string gardeAmis = "facebook_friends";
    private const string champsAmis = $"friends.limit(50){{id,first_name,last_name,{champPortrait},gender}}";
    private const int fraicheur = 901;

    private static readonly Dictionary<string, AmiFB> _FriendsDatas = [];
    private static readonly CustomEvent OnCompleteGetFriends = new();
    /// <summary>
    /// The account that Friends was fetched for; a list of another account does not count as known.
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
    public static List<string>? FriendsIDs => Friends?.ConvertAll(ami => ami.idfb);

    /// <summary>Goes on once the friends are known, or cannot be; after <paramref name="timeout"/> seconds at the latest.</summary>
    public static void AfterGetFriends(Action after, float timeout)
    {
        MustGetFriendAfterConnect |= IsConnecting;
        var enCours = IsConnecting || _gettingFriends;
        // Known means fetched for this account less than 901 seconds ago: at 900 the list is
        // reused, at 901 it is fetched again.
        var connus = FriendsFBID == FB_ID && ModelPrincipal.GetTempsPasseFrom(LastGetFriend) < fraicheur;
        if (!enCours && (!IsConnected || connus))
        {
            after();
            return;
        }

        OnCompleteGetFriends.AddListener(after);
        if (timeout > 0) SetTimeout.Add(DoCompleteGetFriend, timeout);
        if (!enCours) GetFriends(_ => DoCompleteGetFriend(), askPermGetFriends: true, Textes.AmisConnexionSociale, force: true);
    }

    /// <param name="askPermGetFriends">Where the permission is missing, the player is asked for it, with that warning.</param>
    public static void GetFriends(Action<bool>? complete, bool askPermGetFriends, string? askPermWarning, bool force = false)
    {
        // Without force a list of any age will do. The callback gets true when connected and false
        // when not.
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
        else if (GetAmiByID(id) is { } connu) OnComplete(connu);
        else Lire(id, champsProfil, reponse => OnComplete(Retenir(id, reponse)));

        // A friend list may have arrived during the read, hence the second lookup on failure. The
        // error record is cached too, so the next call for that id makes no request.
        static AmiFB Retenir(string id, JsonMap? reponse) =>
            _FriendsDatas[id] = reponse is null ? GetAmiByID(id) ?? AmiFB.FromErreurFB(id) : AmiFB.FromObject(reponse);
    }

    public static AmiFB? GetAmiByID(string id) => Friends?.Find(ami => ami.idfb == id) ?? _FriendsDatas.GetValueOrDefault(id);

    private static void _GetAllFriends()
    {
        _gettingFriends = true;
        if (grantedPermissions.Contains(permissionAmis)) _GetFriendList();
        else if (_askPermGetFriends) Insister(DemanderPermission);
        else _FailGetFriends();
    }

    private static void DemanderPermission()
    {
        InactivityChecker.PreventResetAfterFocusIn(gardeAmis);
        GetReadPermissions([permissionAmis], _GetFriendList);
    }

    private static void _GetFriendList()
    {
        InactivityChecker.StopPreventResetAfterFocusIn(gardeAmis);
        // Reached after a refusal as well, so the permission is checked again before reading.
        if (grantedPermissions.Contains(permissionAmis)) Lire("me", champsAmis, _GetFriendsCallback);
        else Insister(RepartirDeZero);
    }

    // The network does not ask twice for what was declined, unless all permissions are given back first.
    private static void RepartirDeZero()
    {
        EcransDuWeb.Actuels?.ShowOverlay();
        // With the permissions cleared and _askPermGetFriends true, _GetAllFriends asks again
        // instead of reading or giving up.
        grantedPermissions.Clear();
        Reseau.Query(HttpMethod.Delete, "me/permissions", new Dictionary<string, string>(), _ =>
        {
            EcransDuWeb.Actuels?.HideOverlay();
            _askPermGetFriends = true;
            _GetAllFriends();
        });
    }

    /// <summary>
    /// Closing the question without an answer counts as a no, so the waiting callback still gets
    /// its false.
    /// </summary>
    private static void Insister(Action oui) => EcransDuWeb.Actuels?.Demander(
        Textes.CompteSocial, _askPermWarning ?? "", oui: (Textes.ReseauBouton, oui), non: (Textes.PlusTard, _FailGetFriends),
        sansReponse: _FailGetFriends);

    private static void _GetFriendsCallback(JsonMap? reponse)
    {
        // Stamped on failure too: the list is then empty, and AfterGetFriends does not ask again
        // until it is stale.
        LastGetFriend = ModelPrincipal.GetTimeStamp();
        FriendsFBID = FB_ID;
        Friends?.ForEach(ami => ami.Dispose());
        Friends = reponse.GetDictionary("friends").GetRecords("data", ami => AmiFB.FromObject(ami)) ?? [];
        foreach (var ami in Friends) _FriendsDatas[ami.idfb] = ami;
        if (reponse is null) _FailGetFriends();
        else FinirAmis(reussi: true);
    }

    private static void _FailGetFriends()
    {
        EcransDuWeb.Actuels?.HideOverlay();
        FinirAmis(reussi: false);
    }

    private static void FinirAmis(bool reussi)
    {
        // The state is cleared before the callback runs, so that it can call GetFriends again.
        var suite = _completeGetFriends;
        _gettingFriends = false;
        _completeGetFriends = null;
        _askPermGetFriends = false;
        _askPermWarning = null;
        suite?.Invoke(reussi);
    }

    private static void DoCompleteGetFriend()
    {
        // Whichever comes first, the answer or the timer, releases all waiting callers, and the
        // other finds none of them left.
        SetTimeout.Remove(DoCompleteGetFriend);
        OnCompleteGetFriends.Invoke();
        OnCompleteGetFriends.RemoveAllListeners();
    }

    private static void OublierAmis()
    {
        Friends = null;
        // Makes the next AfterGetFriends fetch again when connected, even for the same account.
        LastGetFriend = 0;
    }
}
