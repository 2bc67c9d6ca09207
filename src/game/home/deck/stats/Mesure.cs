using Pellomar.Game.Ui;
using static Pellomar.Game.Home.Deck.HelperInfosFruits;

namespace Pellomar.Game.Home.Deck;

/// <summary>How a number is written, and how a step from one value to the next is; a step for the worse has no words.</summary>
internal sealed record Mesure(Func<float, string> Dire, Func<float, float, string?> Gain)
{
    public static readonly Mesure Points = new(Entier, Hausse(ecart => $"+{Entier(ecart)}"));
    public static readonly Mesure PointsAuxTours = new(Entier, Hausse(ecart => $"+ {Entier(ecart)}"));

    public static readonly Mesure Bonus = new(Pourcent, Hausse(ecart => $"+{Pourcent(ecart)}"));
    public static readonly Mesure Reduction = new(Pourcent, Baisse(ecart => $"-{Pourcent(ecart)}"));
    public static readonly Mesure Allure = new(Pourcent, Relatif);
    public static readonly Mesure BoostNectar = new(GetBoostNectar, Hausse(ecart => $"+{ecart.MyToStringF1()}%"));

    public static readonly Mesure Duree = new(GetDureeSec, Hausse(ecart => $"+{GetDureeSec(ecart)}"));
    public static readonly Mesure DureeAuDixieme = new(GetDureeSec, Hausse(ecart => $"+{ecart.MyToStringF1()}"));
    public static readonly Mesure Attente = new(GetDureeSec, Baisse(ecart => $"-{GetDureeSec(ecart)}"));
    public static readonly Mesure AttenteAuDixieme = new(GetDureeSec, Baisse(ecart => $"-{ecart.MyToStringF1()}"));
    public static readonly Mesure Cadence = new(GetDureeSec, Relatif);

    public static readonly Mesure Portee = new(portee => GetPortee(portee), Relatif);
    public static readonly Mesure Vitesse = new(GetVitesseDeplacement, Relatif);

    private static string Entier(float valeur) => Typo.Nombre((int)valeur);

    private static string Pourcent(float valeur) => $"{Entier(valeur)}%";

    private static string? Relatif(float avant, float apres) => apres > avant ? $"+{PercEvolution(avant, apres).MyToStringF1()}%" : null;

    private static Func<float, float, string?> Hausse(Func<float, string> dire) =>
        (avant, apres) => apres > avant ? dire(apres - avant) : null;

    private static Func<float, float, string?> Baisse(Func<float, string> dire) =>
        (avant, apres) => apres < avant ? dire(avant - apres) : null;
}

/// <summary>The same thing at the card's level, at the tournament's, and at the next one if the card can grow.</summary>
internal sealed record Niveaux<T>(T Actuel, T Amical, T? Suivant) where T : class
{
    public InfoFruit Ligne(TypeInfo type, Func<T, float> lire, Mesure mesure) =>
        new(type, mesure.Dire(lire(Actuel)), mesure.Dire(lire(Amical)), Suivant is null ? null : mesure.Gain(lire(Actuel), lire(Suivant)));

    /// <summary>A row that never shows a gain.</summary>
    public InfoFruit Mots(TypeInfo type, Func<T, string> dire) => new(type, dire(Actuel), dire(Amical));

    /// <summary>Null unless the card's and the tournament's both have a part of that kind.</summary>
    public Niveaux<TPart>? Part<TPart>(Func<T, object?> lire) where TPart : class =>
        lire(Actuel) is TPart actuel && lire(Amical) is TPart amical
            ? new(actuel, amical, Suivant is null ? null : lire(Suivant) as TPart)
            : null;

    /// <summary>No rows if they are of another kind.</summary>
    public InfoFruit[] Comme<TSorte>(Func<Niveaux<TSorte>, InfoFruit[]> lignes) where TSorte : class =>
        Part<TSorte>(tout => tout) is { } sorte ? lignes(sorte) : [];
}
