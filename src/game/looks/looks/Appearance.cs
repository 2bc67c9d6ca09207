using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Looks;

/// <summary>How the aim of a fighter is shared between its figure and one of its parts, which takes the rest.</summary>
/// <param name="Body">The share of the whole figure.</param>
public sealed record AimSplit(string? Part, float Body);

/// <summary>How a kind of fighter looks and moves.</summary>
/// <param name="SplashColor">What splashes when it bursts.</param>
public sealed record Appearance(BodyType BodyType, Blow Blow, SKColor SplashColor)
{
    private const uint red = Palette.Red, orange = Palette.Orange, yellow = Palette.Yellow, green = Palette.Green, blue = Palette.Blue;
    private const uint violet = Palette.Plum, pink = Palette.Pink, milk = Palette.LightCream, ice = Palette.Ice;

    private static readonly Appearance unknown = new(BodyType.Biped, Blow.Punch, red);

    private static readonly AimSplit head = new("head", Body: 0), arm = new("arm-front", Body: 0.3f), whole = new(null, Body: 0.8f);

    private static readonly Dictionary<int, Appearance> all = new()
    {
        [FruitNom.NadaAussi] = new(BodyType.Rooted, Blow.Swell, orange) { KeepsHealColor = true },
        [FruitNom.fraise] = new(BodyType.Biped, Blow.Whip, red),
        [FruitNom.Bannane] = new(BodyType.Biped, Blow.Bow, yellow),
        [FruitNom.Poire] = new(BodyType.Biped, Blow.Punch, green),
        [FruitNom.Myrtille] = new(BodyType.Biped, Blow.Cast, blue),
        [FruitNom.Carotte] = new(BodyType.Biped, Blow.Shoot, orange),
        [FruitNom.MamieKiwi] = new(BodyType.Biped, Blow.Whip, green),
        [FruitNom.Orangegivr] = new(BodyType.Biped, Blow.Crush, orange),
        [FruitNom.Raisinstrois] = new(BodyType.Small, Blow.Crush, violet),
        [FruitNom.Mamanraisin] = new(BodyType.Heavy, Blow.Cast, violet),
        [FruitNom.Framboisesexy] = new(BodyType.Biped, Blow.Cast, pink),
        [FruitNom.Orangete] = new(BodyType.Heavy, Blow.Punch, orange),
        [FruitNom.Manguesol] = new(BodyType.Biped, Blow.Breathe, orange),
        [FruitNom.Grombsteque] = new(BodyType.Heavy, Blow.Crush, red),
        [FruitNom.NoixdeCoco] = new(BodyType.Heavy, Blow.Charge, milk),
        [FruitNom.Citrongivr] = new(BodyType.Biped, Blow.Shoot, ice) { AimSplit = head, IsBornPale = true, IsSensitive = true },
        [FruitNom.Citron] = new(BodyType.Biped, Blow.Shoot, yellow) { AimSplit = head, IsBornPale = true },
        [FruitNom.Cerisesol] = new(BodyType.Biped, Blow.Shoot, red) { AimSplit = arm, IsBornPale = true },
        [FruitNom.Figuecollante] = new(BodyType.Biped, Blow.Throw, violet),
        [FruitNom.Fraisefille] = new(BodyType.Biped, Blow.Shoot, pink) { AimSplit = arm, IsBornPale = true, IsSensitive = true },
        [FruitNom.Papacassis] = new(BodyType.Heavy, Blow.Cast, blue),
        [FruitNom.Carottemortier] = new(BodyType.Biped, Blow.Throw, orange),
        [FruitNom.Superceriseinvo] = new(BodyType.Winged, Blow.Punch, red) { FallStyle = new() { LostParts = ["cape"] } },
        [FruitNom.Ananas] = new(BodyType.Heavy, Blow.Punch, yellow),
        [FruitNom.Abrico] = new(BodyType.Biped, Blow.Cast, orange),
        [FruitNom.DragonMangueerien] = new(BodyType.Winged, Blow.Breathe, orange)
        {
            AimSplit = whole, FallStyle = FallStyle.Mango, IsSensitive = true,
        },
        [FruitNom.MyrtilleAnge] = new(BodyType.Winged, Blow.Cast, blue) { AimSplit = whole, FallStyle = FallStyle.Blueberry, IsSensitive = true },
        [FruitNom.Cerisevolanteseule] = new(BodyType.Hanging, Blow.Shoot, red)
        {
            AimSplit = whole, FallStyle = FallStyle.Cherry, IsSensitive = true,
        },
        [FruitNom.Doublecerisesvolantes] = new(BodyType.Hanging, Blow.Shoot, red)
        {
            AimSplit = whole, FallStyle = FallStyle.Sister, IsBornPale = true, IsSensitive = true,
        },
        [FruitNom.Bannanevolante] = new(BodyType.Hanging, Blow.Bow, yellow) { AimSplit = arm, FallStyle = FallStyle.Banana, IsSensitive = true },
        [FruitNom.Cassiscinq] = new(BodyType.Winged, Blow.Breathe, violet)
        {
            AimSplit = whole, FallStyle = FallStyle.Blackcurrant, IsSensitive = true,
        },
        [FruitNom.Melongolfiere] = new(BodyType.Hanging, Blow.Throw, green) { FallStyle = new() { LostParts = ["basket"] } },
        [FruitNom.PamplemousseShadock] = new(BodyType.Biped, Blow.Cast, pink),
        [FruitNom.PommeverteZeus] = new(BodyType.Heavy, Blow.Cast, red),
        [FruitNom.PruneNinjasol] = new(BodyType.Biped, Blow.Whip, violet) { IsSensitive = true },
        [FruitNom.PruneNinjaAir] = new(BodyType.Winged, Blow.Whip, violet) { FallStyle = FallStyle.Ninja, IsSensitive = true },
        [FruitNom.Pechecerfvolant] = new(BodyType.Biped, Blow.Throw, orange),
        [FruitNom.Pechedeltaplane] = new(BodyType.Hanging, Blow.Throw, orange),
        [FruitNom.Pommerougebombe] = new(BodyType.Biped, Blow.Swell, red),
        [FruitNom.Abricotmagicienelectrique] = new(BodyType.Biped, Blow.Cast, orange),
        [FruitNom.Poirecosmonaute] = new(BodyType.Heavy, Blow.Cast, green),
        [FruitNom.Dragonruit] = new(BodyType.Winged, Blow.Breathe, pink),
        [FruitNom.FiguedeBarbarievolante] = new(BodyType.Winged, Blow.Crush, pink) { FallStyle = FallStyle.PricklyPear },
        [FruitNom.Abricotvolant] = new(BodyType.Winged, Blow.Cast, orange) { FallStyle = new() { LostParts = ["broom", "hat"] } },
        [FruitNom.MamieKiwivolante] = new(BodyType.Hanging, Blow.Whip, green),
        [FruitNom.PrincesseLeechieterrestre] = new(BodyType.Biped, Blow.Shoot, pink),
        [FruitNom.PrincesseLeechivolante] = new(BodyType.Winged, Blow.Shoot, pink),
        [FruitNom.CactusTornade] = new(BodyType.Rooted, Blow.Cast, green),
        [FruitNom.Cactusbowling] = new(BodyType.Rooted, Blow.Cast, green),
        [FruitNom.CactusChasseur] = new(BodyType.Rooted, Blow.Cast, green),
        [FruitNom.Cactushelico] = new(BodyType.Rooted, Blow.Cast, green),
        [FruitNom.Cactusbombardier] = new(BodyType.Rooted, Blow.Cast, green),
        [FruitNom.Pastequeboxeur] = new(BodyType.Heavy, Blow.Punch, red),
        [FruitNom.FiguedeBarbariesol] = new(BodyType.Heavy, Blow.Crush, pink),
        [FruitNom.Supercerise] = new(BodyType.Biped, Blow.Shoot, red) { AimSplit = arm, IsBornPale = true },
        [FruitNom.Mine] = new(BodyType.Rooted, Blow.Swell, blue),
        [FruitNom.PapayeSol] = new(BodyType.Biped, Blow.Punch, orange),
        [FruitNom.PapayeCiel] = new(BodyType.Winged, Blow.Punch, orange) { FallStyle = FallStyle.Papaya },
        [FruitNom.ShamanVortex] = new(BodyType.Biped, Blow.Cast, orange),
        [FruitNom.Polymorphe] = new(BodyType.Small, Blow.Cast, ice),
        [FruitNom.BananeSlip] = new(BodyType.Biped, Blow.Throw, yellow),
        [FruitNom.Mignon] = new(BodyType.Small, Blow.Crush, pink),
        [FruitNom.PasMignon] = new(BodyType.Heavy, Blow.Crush, pink),
        [FruitNom.bebeExplo] = new(BodyType.Small, Blow.Swell, blue),
    };

    /// <summary>What turns when it aims, if it does.</summary>
    public AimSplit? AimSplit { get; init; }

    /// <summary>How it comes down, if it flies.</summary>
    public FallStyle FallStyle { get; init; } = FallStyle.Common;

    /// <summary>The fighter is half transparent while it spawns.</summary>
    public bool IsBornPale { get; init; }

    /// <summary>The fighter also flinches at the life that a polymorph's copy loses by itself.</summary>
    public bool IsSensitive { get; init; }

    /// <summary>A heal colours it until the next blow.</summary>
    public bool KeepsHealColor { get; init; }

    public static Appearance Of(int num) => all.GetValueOrDefault(num, unknown);
}
