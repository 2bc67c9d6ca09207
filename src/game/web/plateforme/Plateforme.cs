namespace Pellomar.Game.Web;

/// <summary>The platform's own accounts for players.</summary>
public interface IServiceDeJeu
{
    bool Disponible { get; }
    bool Connecte { get; }
    string? Identifiant { get; }
    string? Alias { get; }

    /// <param name="fini">Takes success and an error text.</param>
    void Authenticate(Action<bool, string?> fini);

    /// <inheritdoc cref="Authenticate"/>
    void SignOut(Action<bool, string?> fini);
}

public interface IServicePush
{
    /// <summary>The provider's name, and this device's id with it.</summary>
    event Action<string, string> Inscrit;

    /// <summary>The player has touched the notification of that number.</summary>
    event Action<int> Touche;

    /// <summary>False when it cannot start; otherwise <see cref="Inscrit"/> may follow.</summary>
    bool Init();

    void Masquer(int notification);

    void MasquerTout();
}

public sealed record JetonSocial(string Utilisateur, string Valeur, IReadOnlyList<string> Permissions);

/// <summary>Without <paramref name="Resultat"/> the query has failed, or was cancelled.</summary>
public sealed record ReponseSociale(JsonMap? Resultat, string? Erreur = null);

public interface IReseauSocial
{
    bool Disponible { get; }
    bool EstInitialise { get; }

    /// <summary>Null while nobody is signed in.</summary>
    JetonSocial? Jeton { get; }

    void Init(Action fini);

    void LogIn(IReadOnlyList<string> permissions, Action fini);

    void LogOut();

    void Query(HttpMethod methode, string noeud, IReadOnlyDictionary<string, string> parametres, Action<ReponseSociale> fini);
}

/// <summary>Counts what players do.</summary>
public interface IAttribution
{
    /// <param name="lienDiffere">For the link that led to the installation.</param>
    void Start(string appToken, Action<string> lienDiffere);

    void Track(string eventToken, (string Devise, float Montant)? revenu = null);

    void SetPushToken(string id);
}

/// <summary>The services that a phone has and a desktop lacks. Those that ship say so; tests and the gallery put their own here.</summary>
public static class Plateforme
{
    public static IServiceDeJeu ServiceDeJeu { get; set; } = new SansService();

    public static IServicePush Push { get; set; } = new SansService();

    public static IReseauSocial ReseauSocial { get; set; } = new SansService();

    public static IAttribution Attribution { get; set; } = new AttributionAuJournal();

    internal static void Oublier()
    {
        ServiceDeJeu = new SansService();
        Push = new SansService();
        ReseauSocial = new SansService();
        Attribution = new AttributionAuJournal();
    }

    private sealed class SansService : IServiceDeJeu, IServicePush, IReseauSocial
    {
        private const string absent = "not available";

        public event Action<string, string> Inscrit { add { } remove { } }

        public event Action<int> Touche { add { } remove { } }

        public bool Disponible => false;
        public bool Connecte => false;
        public bool EstInitialise => false;
        public string? Identifiant => null;
        public string? Alias => null;
        public JetonSocial? Jeton => null;

        public void Authenticate(Action<bool, string?> fini) => fini(false, absent);

        public void SignOut(Action<bool, string?> fini) => fini(true, null);

        public bool Init() => false;

        public void Masquer(int notification) { }

        public void MasquerTout() { }

        public void Init(Action fini) => fini();

        public void LogIn(IReadOnlyList<string> permissions, Action fini) => fini();

        public void LogOut() { }

        public void Query(HttpMethod methode, string noeud, IReadOnlyDictionary<string, string> parametres, Action<ReponseSociale> fini) =>
            fini(new(null, absent));
    }

    /// <summary>Nothing leaves the machine.</summary>
    private sealed class AttributionAuJournal : IAttribution
    {
        public void Start(string appToken, Action<string> lienDiffere) { }

        public void Track(string eventToken, (string Devise, float Montant)? revenu) => Log.Write($"[Attribution] {eventToken} {revenu}");

        public void SetPushToken(string id) => Log.Write("[Attribution] new push token");
    }
}
