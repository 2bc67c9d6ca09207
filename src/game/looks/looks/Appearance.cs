using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Looks;

/// <summary>How the aim of a fighter is shared between its figure and one of its parts, which takes the rest.</summary>
/// <param name="Body">The share of the whole figure.</param>
public sealed record AimSplit(string? Part, float Body);

/// <summary>How a kind of fighter looks and moves.</summary>
/// <param name="SplashColor">What splashes when it bursts.</param>
public sealed record Appearance(BodyType BodyType, StrikeStyle StrikeStyle, SKColor SplashColor)
{
    private const uint red = Palette.Red, orange = Palette.Orange, yellow = Palette.Yellow, green = Palette.Green, blue = Palette.Blue;
    private const uint violet = Palette.Plum, pink = Palette.Pink, milk = Palette.LightCream, ice = Palette.Ice;

    private static readonly Appearance unknown = new(BodyType.Biped, StrikeStyle.Punch, red);

    private static readonly AimSplit head = new("head", Body: 0), arm = new("arm-front", Body: 0.3f), whole = new(null, Body: 0.8f);

    private static readonly Dictionary<int, Appearance> all = new()
    {
        [FruitNom.NadaAussi] = new(BodyType.Rooted, StrikeStyle.Swell, orange) { KeepsHealColor = true },
        [FruitNom.fraise] = new(BodyType.Biped, StrikeStyle.Whip, red),
        [FruitNom.Bannane] = new(BodyType.Biped, StrikeStyle.Bow, yellow),
        [FruitNom.Poire] = new(BodyType.Biped, StrikeStyle.Punch, green),
        [FruitNom.Myrtille] = new(BodyType.Biped, StrikeStyle.Cast, blue),
        [FruitNom.Carotte] = new(BodyType.Biped, StrikeStyle.Shoot, orange),
        [FruitNom.MamieKiwi] = new(BodyType.Biped, StrikeStyle.Whip, green),
        [FruitNom.Orangegivr] = new(BodyType.Biped, StrikeStyle.Crush, orange),
        [FruitNom.Raisinstrois] = new(BodyType.Small, StrikeStyle.Crush, violet),
        [FruitNom.Mamanraisin] = new(BodyType.Heavy, StrikeStyle.Cast, violet),
        [FruitNom.Framboisesexy] = new(BodyType.Biped, StrikeStyle.Cast, pink),
        [FruitNom.Orangete] = new(BodyType.Heavy, StrikeStyle.Punch, orange),
        [FruitNom.Manguesol] = new(BodyType.Biped, StrikeStyle.Breathe, orange),
        [FruitNom.Grombsteque] = new(BodyType.Heavy, StrikeStyle.Crush, red),
        [FruitNom.NoixdeCoco] = new(BodyType.Heavy, StrikeStyle.Charge, milk),
        [FruitNom.Citrongivr] = new(BodyType.Biped, StrikeStyle.Shoot, ice) { AimSplit = head, IsTransparentAtSpawn = true, ShowsSelfDamage = true },
        [FruitNom.Citron] = new(BodyType.Biped, StrikeStyle.Shoot, yellow) { AimSplit = head, IsTransparentAtSpawn = true },
        [FruitNom.Cerisesol] = new(BodyType.Biped, StrikeStyle.Shoot, red) { AimSplit = arm, IsTransparentAtSpawn = true },
        [FruitNom.Figuecollante] = new(BodyType.Biped, StrikeStyle.Throw, violet),
        [FruitNom.Fraisefille] = new(BodyType.Biped, StrikeStyle.Shoot, pink) { AimSplit = arm, IsTransparentAtSpawn = true, ShowsSelfDamage = true },
        [FruitNom.Papacassis] = new(BodyType.Heavy, StrikeStyle.Cast, blue),
        [FruitNom.Carottemortier] = new(BodyType.Biped, StrikeStyle.Throw, orange),
        [FruitNom.Superceriseinvo] = new(BodyType.Winged, StrikeStyle.Punch, red) { FallStyle = new() { LostParts = ["cape"] } },
        [FruitNom.Ananas] = new(BodyType.Heavy, StrikeStyle.Punch, yellow),
        [FruitNom.Abrico] = new(BodyType.Biped, StrikeStyle.Cast, orange),
        [FruitNom.DragonMangueerien] = new(BodyType.Winged, StrikeStyle.Breathe, orange)
        {
            AimSplit = whole, FallStyle = FallStyle.Mango, ShowsSelfDamage = true,
        },
        [FruitNom.MyrtilleAnge] = new(BodyType.Winged, StrikeStyle.Cast, blue)
        {
            AimSplit = whole, FallStyle = FallStyle.Blueberry, ShowsSelfDamage = true,
        },
        [FruitNom.Cerisevolanteseule] = new(BodyType.Hanging, StrikeStyle.Shoot, red)
        {
            AimSplit = whole, FallStyle = FallStyle.Cherry, ShowsSelfDamage = true,
        },
        [FruitNom.Doublecerisesvolantes] = new(BodyType.Hanging, StrikeStyle.Shoot, red)
        {
            AimSplit = whole, FallStyle = FallStyle.Sister, IsTransparentAtSpawn = true, ShowsSelfDamage = true,
        },
        [FruitNom.Bannanevolante] = new(BodyType.Hanging, StrikeStyle.Bow, yellow)
        {
            AimSplit = arm, FallStyle = FallStyle.Banana, ShowsSelfDamage = true,
        },
        [FruitNom.Cassiscinq] = new(BodyType.Winged, StrikeStyle.Breathe, violet)
        {
            AimSplit = whole, FallStyle = FallStyle.Blackcurrant, ShowsSelfDamage = true,
        },
        [FruitNom.Melongolfiere] = new(BodyType.Hanging, StrikeStyle.Throw, green) { FallStyle = new() { LostParts = ["basket"] } },
        [FruitNom.PamplemousseShadock] = new(BodyType.Biped, StrikeStyle.Cast, pink),
        [FruitNom.PommeverteZeus] = new(BodyType.Heavy, StrikeStyle.Cast, red),
        [FruitNom.PruneNinjasol] = new(BodyType.Biped, StrikeStyle.Whip, violet) { ShowsSelfDamage = true },
        [FruitNom.PruneNinjaAir] = new(BodyType.Winged, StrikeStyle.Whip, violet) { FallStyle = FallStyle.Ninja, ShowsSelfDamage = true },
        [FruitNom.Pechecerfvolant] = new(BodyType.Biped, StrikeStyle.Throw, orange),
        [FruitNom.Pechedeltaplane] = new(BodyType.Hanging, StrikeStyle.Throw, orange),
        [FruitNom.Pommerougebombe] = new(BodyType.Biped, StrikeStyle.Swell, red),
        [FruitNom.Abricotmagicienelectrique] = new(BodyType.Biped, StrikeStyle.Cast, orange),
        [FruitNom.Poirecosmonaute] = new(BodyType.Heavy, StrikeStyle.Cast, green),
        [FruitNom.Dragonruit] = new(BodyType.Winged, StrikeStyle.Breathe, pink),
        [FruitNom.FiguedeBarbarievolante] = new(BodyType.Winged, StrikeStyle.Crush, pink) { FallStyle = FallStyle.PricklyPear },
        [FruitNom.Abricotvolant] = new(BodyType.Winged, StrikeStyle.Cast, orange) { FallStyle = new() { LostParts = ["broom", "hat"] } },
        [FruitNom.MamieKiwivolante] = new(BodyType.Hanging, StrikeStyle.Whip, green),
        [FruitNom.PrincesseLeechieterrestre] = new(BodyType.Biped, StrikeStyle.Shoot, pink),
        [FruitNom.PrincesseLeechivolante] = new(BodyType.Winged, StrikeStyle.Shoot, pink),
        [FruitNom.CactusTornade] = new(BodyType.Rooted, StrikeStyle.Cast, green),
        [FruitNom.Cactusbowling] = new(BodyType.Rooted, StrikeStyle.Cast, green),
        [FruitNom.CactusChasseur] = new(BodyType.Rooted, StrikeStyle.Cast, green),
        [FruitNom.Cactushelico] = new(BodyType.Rooted, StrikeStyle.Cast, green),
        [FruitNom.Cactusbombardier] = new(BodyType.Rooted, StrikeStyle.Cast, green),
        [FruitNom.Pastequeboxeur] = new(BodyType.Heavy, StrikeStyle.Punch, red),
        [FruitNom.FiguedeBarbariesol] = new(BodyType.Heavy, StrikeStyle.Crush, pink),
        [FruitNom.Supercerise] = new(BodyType.Biped, StrikeStyle.Shoot, red) { AimSplit = arm, IsTransparentAtSpawn = true },
        [FruitNom.Mine] = new(BodyType.Rooted, StrikeStyle.Swell, blue),
        [FruitNom.PapayeSol] = new(BodyType.Biped, StrikeStyle.Punch, orange),
        [FruitNom.PapayeCiel] = new(BodyType.Winged, StrikeStyle.Punch, orange) { FallStyle = FallStyle.Papaya },
        [FruitNom.ShamanVortex] = new(BodyType.Biped, StrikeStyle.Cast, orange),
        [FruitNom.Polymorphe] = new(BodyType.Small, StrikeStyle.Cast, ice),
        [FruitNom.BananeSlip] = new(BodyType.Biped, StrikeStyle.Throw, yellow),
        [FruitNom.Mignon] = new(BodyType.Small, StrikeStyle.Crush, pink),
        [FruitNom.PasMignon] = new(BodyType.Heavy, StrikeStyle.Crush, pink),
        [FruitNom.bebeExplo] = new(BodyType.Small, StrikeStyle.Swell, blue),
    };

    /// <summary>What turns when it aims, if it does.</summary>
    public AimSplit? AimSplit { get; init; }

    /// <summary>How it comes down, if it flies.</summary>
    public FallStyle FallStyle { get; init; } = FallStyle.Common;

    /// <summary>The fighter is half transparent while it spawns.</summary>
    public bool IsTransparentAtSpawn { get; init; }

    /// <summary>The fighter also flinches at the life that a polymorph's copy loses by itself.</summary>
    public bool ShowsSelfDamage { get; init; }

    /// <summary>A heal colours it until the next blow.</summary>
    public bool KeepsHealColor { get; init; }

    public static Appearance Of(int num) => all.GetValueOrDefault(num, unknown);
}
