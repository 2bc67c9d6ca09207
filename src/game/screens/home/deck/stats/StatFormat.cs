using Pellomar.Game.Ui;
using static Pellomar.Game.Home.Deck.HelperInfosFruits;

namespace Pellomar.Game.Home.Deck;

/// <summary>Writes a value, and the gain from one value to the next: null for a change for the worse.</summary>
internal sealed record StatFormat(Func<float, string> Format, Func<float, float, string?> Gain)
{
    public static readonly StatFormat Points = new(WriteInteger, IfHigher(difference => $"+{WriteInteger(difference)}"));
    public static readonly StatFormat TowerPoints = new(WriteInteger, IfHigher(difference => $"+ {WriteInteger(difference)}"));

    public static readonly StatFormat Bonus = new(WritePercent, IfHigher(difference => $"+{WritePercent(difference)}"));
    public static readonly StatFormat Reduction = new(WritePercent, IfLower(difference => $"-{WritePercent(difference)}"));
    public static readonly StatFormat Pace = new(WritePercent, WriteRelative);
    public static readonly StatFormat NectarBoost = new(GetBoostNectar, IfHigher(difference => $"+{difference.MyToStringF1()}%"));

    public static readonly StatFormat Duration = new(GetDureeSec, IfHigher(difference => $"+{GetDureeSec(difference)}"));
    public static readonly StatFormat DurationToTenths = new(GetDureeSec, IfHigher(difference => $"+{difference.MyToStringF1()}"));
    public static readonly StatFormat Waiting = new(GetDureeSec, IfLower(difference => $"-{GetDureeSec(difference)}"));
    public static readonly StatFormat WaitToTenths = new(GetDureeSec, IfLower(difference => $"-{difference.MyToStringF1()}"));
    public static readonly StatFormat Cadence = new(GetDureeSec, WriteRelative);

    public static readonly StatFormat Range = new(range => GetPortee(range), WriteRelative);
    public static readonly StatFormat Speed = new(GetVitesseDeplacement, WriteRelative);

    private static string WriteInteger(float value) => TextPresets.Number((int)value);

    private static string WritePercent(float value) => $"{WriteInteger(value)}%";

    private static string? WriteRelative(float before, float after) => after > before ? $"+{PercEvolution(before, after).MyToStringF1()}%" : null;

    private static Func<float, float, string?> IfHigher(Func<float, string> write) =>
        (before, after) => after > before ? write(after - before) : null;

    private static Func<float, float, string?> IfLower(Func<float, string> write) =>
        (before, after) => after < before ? write(before - after) : null;
}

/// <summary>The same thing at the card's level, at the tournament's, and at the next one if the card can grow.</summary>
internal sealed record Levels<T>(T Current, T Friendly, T? Next) where T : class
{
    public InfoFruit Row(TypeInfo type, Func<T, float> read, StatFormat format) =>
        new(type, format.Format(read(Current)), format.Format(read(Friendly)), Next is null ? null : format.Gain(read(Current), read(Next)));

    /// <summary>A row that never shows a gain.</summary>
    public InfoFruit TextRow(TypeInfo type, Func<T, string> write) => new(type, write(Current), write(Friendly));

    /// <summary>Null unless the card's and the tournament's both have a part of that kind.</summary>
    public Levels<TPart>? Part<TPart>(Func<T, object?> read) where TPart : class =>
        read(Current) is TPart current && read(Friendly) is TPart friendly
            ? new(current, friendly, Next is null ? null : read(Next) as TPart)
            : null;

    /// <summary>The rows for one kind of power; none if the power is of another kind.</summary>
    public InfoFruit[] As<TKind>(Func<Levels<TKind>, InfoFruit[]> rows) where TKind : class =>
        Part<TKind>(whole => whole) is { } kind ? rows(kind) : [];
}
