using System.Globalization;

namespace Pellomar.Game.Web;

/// <summary>The pairs of a request, in their order. Every <c>Avec</c> appends one and returns the form.</summary>
public sealed class Formulaire
{
    private readonly List<string> paires = [];

    /// <summary>As the body of an HTML form. A blank is written %20: a "+" would reach the server as it stands.</summary>
    public string Corps => string.Join('&', paires);

    public Formulaire Avec(string nom, string valeur)
    {
        paires.Add($"{Uri.EscapeDataString(nom)}={Uri.EscapeDataString(valeur)}");
        return this;
    }

    public Formulaire Avec(string nom, int valeur) => Avec(nom, valeur.ToString(CultureInfo.InvariantCulture));

    public Formulaire Avec(string nom, bool valeur) => Avec(nom, valeur ? 1 : 0);

    public Formulaire Avec(string nom, IEnumerable<int> valeurs) => Avec(nom, Joindre(valeurs));

    /// <summary>Nothing for a text that is missing or empty.</summary>
    public Formulaire AvecSiRempli(string nom, string? valeur) => string.IsNullOrEmpty(valeur) ? this : Avec(nom, valeur);

    /// <summary>Which of its service's requests this is.</summary>
    public Formulaire Demande(Enum demande) => Demande(demande.ToString("D"));

    /// <inheritdoc cref="Demande(Enum)"/>
    public Formulaire Demande(string demande) => Avec("service_demande", demande);

    internal static string Joindre(IEnumerable<int> valeurs) =>
        string.Join(',', valeurs.Select(valeur => valeur.ToString(CultureInfo.InvariantCulture)));
}
