using System.Globalization;

namespace Pellomar.Game.Web;

/// <summary>The pairs of a request, in their order. Every <c>With</c> appends one and returns the form.</summary>
public sealed class RequestForm
{
    private readonly List<string> pairs = [];

    /// <summary>As the body of an HTML form. A blank is written %20: a "+" would reach the server as it stands.</summary>
    public string Body => string.Join('&', pairs);

    public RequestForm With(string name, string value)
    {
        pairs.Add($"{Uri.EscapeDataString(name)}={Uri.EscapeDataString(value)}");
        return this;
    }

    public RequestForm With(string name, int value) => With(name, value.ToString(CultureInfo.InvariantCulture));

    public RequestForm With(string name, bool value) => With(name, value ? 1 : 0);

    public RequestForm With(string name, IEnumerable<int> values) => With(name, Join(values));

    /// <summary>Nothing for a text that is missing or empty.</summary>
    public RequestForm WithIfFilled(string name, string? value) => string.IsNullOrEmpty(value) ? this : With(name, value);

    /// <summary>Which of its service's requests this is.</summary>
    public RequestForm For(Enum request) => For(request.ToString("D"));

    /// <inheritdoc cref="For(Enum)"/>
    public RequestForm For(string request) => With("service_demande", request);

    internal static string Join(IEnumerable<int> values) =>
        string.Join(',', values.Select(value => value.ToString(CultureInfo.InvariantCulture)));
}
