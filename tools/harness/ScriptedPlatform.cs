using Pellomar.Game.Web;

namespace Pellomar.Harness;

/// <summary>A game service on which that player signs in whenever asked to.</summary>
public sealed class ScriptedGameService(string account, string alias) : IServiceDeJeu
{
    public bool Disponible => true;
    public bool Connecte { get; private set; }
    public string? Identifiant => Connecte ? account : null;
    public string? Alias => Connecte ? alias : null;

    public void Authenticate(Action<bool, string?> fini)
    {
        Connecte = true;
        fini(true, null);
    }

    public void SignOut(Action<bool, string?> fini)
    {
        Connecte = false;
        fini(true, null);
    }
}

/// <summary>A push service that gives the device an id when it is told to.</summary>
public sealed class ScriptedPush : IServicePush
{
    public event Action<string, string>? Inscrit;

    public event Action<int>? Touche;

    /// <summary>The notifications on screen.</summary>
    public HashSet<int> Shown { get; } = [];

    public void Register(string id) => Inscrit?.Invoke(nameof(ScriptedPush), id);

    public void Touch(int notification) => Touche?.Invoke(notification);

    public bool Init() => true;

    public void Masquer(int notification) => Shown.Remove(notification);

    public void MasquerTout() => Shown.Clear();
}

/// <summary>A social network with one user and their friends, all known by their ids.</summary>
public sealed class ScriptedSocialNetwork(string user, params string[] friends) : IReseauSocial
{
    public bool Disponible => true;
    public bool EstInitialise { get; private set; }
    public JetonSocial? Jeton { get; private set; }

    /// <summary>The user grants all permissions but this one.</summary>
    public string? Declines { get; set; }
    public int FriendQueries { get; private set; }

    public void Init(Action fini)
    {
        EstInitialise = true;
        fini();
    }

    public void LogIn(IReadOnlyList<string> permissions, Action fini)
    {
        Jeton = new(user, "token", [.. permissions.Union(Jeton?.Permissions ?? []).Where(permission => permission != Declines)]);
        fini();
    }

    public void LogOut() => Jeton = null;

    public void Query(HttpMethod methode, string noeud, IReadOnlyDictionary<string, string> parametres, Action<ReponseSociale> fini)
    {
        if (methode == HttpMethod.Delete)
        {
            Jeton = new(user, "token", []);
            fini(new(new() { ["success"] = true }));
        }
        else if (parametres["fields"].StartsWith("friends", StringComparison.Ordinal))
        {
            FriendQueries++;
            fini(new(new() { ["friends"] = new JsonMap { ["data"] = new JsonList(friends.Select(Profile)) } }));
        }
        else
        {
            fini(noeud == "me" ? new(Profile(user)) : friends.Contains(noeud) ? new(Profile(noeud)) : new(null, "unknown user"));
        }
    }

    private static JsonMap Profile(string id) => new() { ["id"] = id, ["first_name"] = "ami", ["last_name"] = id, ["locale"] = "fr_FR" };
}
