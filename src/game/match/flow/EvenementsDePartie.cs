namespace Pellomar.Game.Match.Flow;

/// <summary>What the rules of a match tell the screens above them. A match that nobody listens to takes the same course.</summary>
public static class EvenementsDePartie
{
    /// <summary>The match scene is built.</summary>
    public static event Action? Preparee;

    /// <summary>The clock runs; true when the match was joined after its start.</summary>
    public static event Action<bool>? Commencee;

    /// <summary>True for the side of this device.</summary>
    public static event Action<bool>? EtoileGagnee;

    /// <summary>The side (true: this device's) and the emote's number.</summary>
    public static event Action<bool, int>? EmoteEnvoyee;

    /// <summary>The fight is over: 1 won, 0 draw, -1 lost.</summary>
    public static event Action<int>? Finie;

    /// <summary>The result, with the rewards as JSON.</summary>
    public static event Action<int, string>? Reglee;

    /// <summary>The match has ended without a result: the connection is lost.</summary>
    public static event Action? Perdue;

    /// <summary>The player leaves a training match.</summary>
    public static event Action? Abandonnee;

    /// <summary>The viewer leaves a replay.</summary>
    public static event Action? ReplayQuitte;

    /// <summary>This player's cards have become cheaper, or cost their full price again.</summary>
    public static event Action? PrixChanges;

    /// <summary>The fighters of one of this player's cards have come.</summary>
    public static event Action? CoupFini;

    internal static void QuitterLeReplay() => ReplayQuitte?.Invoke();

    internal static void ChangerLesPrix() => PrixChanges?.Invoke();

    internal static void FinirUnCoup() => CoupFini?.Invoke();

    /// <summary>A producer has made one nectar; true for the side of this device.</summary>
    public static event Action<bool>? NectarProduit;

    internal static void ProduireNectar(bool isleft) => NectarProduit?.Invoke(isleft);

    internal static void Preparer() => Preparee?.Invoke();

    internal static void Commencer(bool enRetard) => Commencee?.Invoke(enRetard);

    internal static void GagnerEtoile(bool joueur) => EtoileGagnee?.Invoke(joueur);

    internal static void EnvoyerEmote(bool joueur, int emote) => EmoteEnvoyee?.Invoke(joueur, emote);

    internal static void Finir(int resultat) => Finie?.Invoke(resultat);

    internal static void Regler(int resultat, string recompenses) => Reglee?.Invoke(resultat, recompenses);

    internal static void Perdre() => Perdue?.Invoke();

    internal static void Abandonner() => Abandonnee?.Invoke();
}
