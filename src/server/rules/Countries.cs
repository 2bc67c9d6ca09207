namespace Pellomar.Server;

/// <param name="Names">By two capital letters, then by language.</param>
public sealed record Countries(int Version, Dictionary<string, Dictionary<string, string>> Names)
{
    public static Countries Of(Rules rules) => rules.Numbers<Countries>("countries");
}
