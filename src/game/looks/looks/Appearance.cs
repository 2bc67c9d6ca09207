/*
 * Maps the number of a fighter to a fixed description of its build, its strike, its splash colour
 * and a few habits. Of is the way in: it looks the number up in a private table that is filled
 * once, when the type is first used, and falls back to a plain look for numbers that are not
 * listed. Callers share the same instances, whose properties can only be set during creation. An
 * entry names just what differs from the defaults declared below the table.
 */
using Pellomar.Game.Ui;
using SkiaSharp;
using static Pellomar.Game.Looks.MotionClips;

namespace Pellomar.Game.Looks;

/// <summary>How the aim of a fighter is shared between its figure and one of its parts, which takes the rest.</summary>
/// <param name="Body">The share of the whole figure.</param>
public sealed record AimSplit(string? Part, float Body);

/// <summary>How a kind of fighter looks and moves.</summary>
/// <param name="SplashColor">What splashes when it bursts.</param>
public sealed record Appearance(BodyType BodyType, Clip Strike, SKColor SplashColor)
{
    /// <summary>
    /// Short names that keep the table readable. They are plain numbers, which SkiaSharp converts
    /// to SKColor implicitly where an entry is built, so the highest byte must hold the opacity.
    /// </summary>
    private const uint red = Palette.Red, orange = Palette.Orange, yellow = Palette.Yellow, green = Palette.Green, blue = Palette.Blue;
    /// <summary>
    /// Not each alias bears the name of its palette colour: violet stands for Plum here, while the
    /// palette has a Violet of its own, which the shutters use. Check this line before matching a
    /// splash to another drawing.
    /// </summary>
    private const uint violet = Palette.Plum, pink = Palette.Pink, milk = Palette.LightCream, ice = Palette.Ice;

    /// <summary>
    /// Stands in for a number without an entry, so drawing code gets something usable instead of
    /// null. It sets no optional property: such a fighter does not turn to aim and comes down in
    /// the common way.
    /// </summary>
    private static readonly Appearance unknown = new(BodyType.Biped, Punch, red);

    /// <summary>
    /// Body is the figure's share of the turn. For an aim of 40 degrees, head leaves the figure
    /// still and gives all 40 to the head; arm turns the figure by 12 and the front arm by 28;
    /// whole turns the figure by 32 and names no part for the rest. These must stay above the
    /// table: static fields are initialised in textual order, so below it they would still be null
    /// there, and as null is a valid AimSplit the fighters would stop aiming without any error.
    /// </summary>
    private static readonly AimSplit head = new("head", Body: 0), arm = new("arm-front", Body: 0.3f), whole = new(null, Body: 0.8f);

    /// <summary>
    /// Entries are assigned through the indexer, so a number listed twice raises no error and the
    /// later line wins. Build, strike and colour are required, and the rest falls back to defaults:
    /// Pechedeltaplane sets no FallStyle and so comes down as FallStyle.Common, though it hangs in
    /// the air. A FallStyle written with new() starts from that type's own defaults and not from a
    /// copy of Common. Part names such as "cape" or "basket" are plain strings, so the compiler
    /// does not notice a misspelling.
    /// </summary>
    private static readonly Dictionary<int, Appearance> all = new()
    {
        [FruitNom.NadaAussi] = new(BodyType.Rooted, Swell, orange) { KeepsHealColor = true },
        [FruitNom.fraise] = new(BodyType.Biped, Whip, red),
        [FruitNom.Bannane] = new(BodyType.Biped, Bow, yellow),
        [FruitNom.Poire] = new(BodyType.Biped, Punch, green),
        [FruitNom.Myrtille] = new(BodyType.Biped, Cast, blue),
        [FruitNom.Carotte] = new(BodyType.Biped, Shoot, orange),
        [FruitNom.MamieKiwi] = new(BodyType.Biped, Whip, green),
        [FruitNom.Orangegivr] = new(BodyType.Biped, Crush, orange),
        [FruitNom.Raisinstrois] = new(BodyType.Small, Crush, violet),
        [FruitNom.Mamanraisin] = new(BodyType.Heavy, Cast, violet),
        [FruitNom.Framboisesexy] = new(BodyType.Biped, Cast, pink),
        [FruitNom.Orangete] = new(BodyType.Heavy, Punch, orange),
        [FruitNom.Manguesol] = new(BodyType.Biped, Breathe, orange),
        [FruitNom.Grombsteque] = new(BodyType.Heavy, Crush, red),
        [FruitNom.NoixdeCoco] = new(BodyType.Heavy, Charge, milk),
        [FruitNom.Citrongivr] = new(BodyType.Biped, Shoot, ice) { AimSplit = head, IsTransparentAtSpawn = true, ShowsSelfDamage = true },
        [FruitNom.Citron] = new(BodyType.Biped, Shoot, yellow) { AimSplit = head, IsTransparentAtSpawn = true },
        [FruitNom.Cerisesol] = new(BodyType.Biped, Shoot, red) { AimSplit = arm, IsTransparentAtSpawn = true },
        [FruitNom.Figuecollante] = new(BodyType.Biped, Throw, violet),
        [FruitNom.Fraisefille] = new(BodyType.Biped, Shoot, pink) { AimSplit = arm, IsTransparentAtSpawn = true, ShowsSelfDamage = true },
        [FruitNom.Papacassis] = new(BodyType.Heavy, Cast, blue),
        [FruitNom.Carottemortier] = new(BodyType.Biped, Throw, orange),
        [FruitNom.Superceriseinvo] = new(BodyType.Winged, Punch, red) { FallStyle = new() { LostParts = ["cape"] } },
        [FruitNom.Ananas] = new(BodyType.Heavy, Punch, yellow),
        [FruitNom.Abrico] = new(BodyType.Biped, Cast, orange),
        [FruitNom.DragonMangueerien] = new(BodyType.Winged, Breathe, orange)
        {
            AimSplit = whole, FallStyle = FallStyle.Mango, ShowsSelfDamage = true,
        },
        [FruitNom.MyrtilleAnge] = new(BodyType.Winged, Cast, blue)
        {
            AimSplit = whole, FallStyle = FallStyle.Blueberry, ShowsSelfDamage = true,
        },
        [FruitNom.Cerisevolanteseule] = new(BodyType.Hanging, Shoot, red)
        {
            AimSplit = whole, FallStyle = FallStyle.Cherry, ShowsSelfDamage = true,
        },
        [FruitNom.Doublecerisesvolantes] = new(BodyType.Hanging, Shoot, red)
        {
            AimSplit = whole, FallStyle = FallStyle.Sister, IsTransparentAtSpawn = true, ShowsSelfDamage = true,
        },
        [FruitNom.Bannanevolante] = new(BodyType.Hanging, Bow, yellow)
        {
            AimSplit = arm, FallStyle = FallStyle.Banana, ShowsSelfDamage = true,
        },
        [FruitNom.Cassiscinq] = new(BodyType.Winged, Breathe, violet)
        {
            AimSplit = whole, FallStyle = FallStyle.Blackcurrant, ShowsSelfDamage = true,
        },
        [FruitNom.Melongolfiere] = new(BodyType.Hanging, Throw, green) { FallStyle = new() { LostParts = ["basket"] } },
        [FruitNom.PamplemousseShadock] = new(BodyType.Biped, Cast, pink),
        [FruitNom.PommeverteZeus] = new(BodyType.Heavy, Cast, red),
        [FruitNom.PruneNinjasol] = new(BodyType.Biped, Whip, violet) { ShowsSelfDamage = true },
        [FruitNom.PruneNinjaAir] = new(BodyType.Winged, Whip, violet) { FallStyle = FallStyle.Ninja, ShowsSelfDamage = true },
        [FruitNom.Pechecerfvolant] = new(BodyType.Biped, Throw, orange),
        [FruitNom.Pechedeltaplane] = new(BodyType.Hanging, Throw, orange),
        [FruitNom.Pommerougebombe] = new(BodyType.Biped, Swell, red),
        [FruitNom.Abricotmagicienelectrique] = new(BodyType.Biped, Cast, orange),
        [FruitNom.Poirecosmonaute] = new(BodyType.Heavy, Cast, green),
        [FruitNom.Dragonruit] = new(BodyType.Winged, Breathe, pink),
        [FruitNom.FiguedeBarbarievolante] = new(BodyType.Winged, Crush, pink) { FallStyle = FallStyle.PricklyPear },
        [FruitNom.Abricotvolant] = new(BodyType.Winged, Cast, orange) { FallStyle = new() { LostParts = ["broom", "hat"] } },
        [FruitNom.MamieKiwivolante] = new(BodyType.Hanging, Whip, green),
        [FruitNom.PrincesseLeechieterrestre] = new(BodyType.Biped, Shoot, pink),
        [FruitNom.PrincesseLeechivolante] = new(BodyType.Winged, Shoot, pink),
        [FruitNom.CactusTornade] = new(BodyType.Rooted, Cast, green),
        [FruitNom.Cactusbowling] = new(BodyType.Rooted, Cast, green),
        [FruitNom.CactusChasseur] = new(BodyType.Rooted, Cast, green),
        [FruitNom.Cactushelico] = new(BodyType.Rooted, Cast, green),
        [FruitNom.Cactusbombardier] = new(BodyType.Rooted, Cast, green),
        [FruitNom.Pastequeboxeur] = new(BodyType.Heavy, Punch, red),
        [FruitNom.FiguedeBarbariesol] = new(BodyType.Heavy, Crush, pink),
        [FruitNom.Supercerise] = new(BodyType.Biped, Shoot, red) { AimSplit = arm, IsTransparentAtSpawn = true },
        [FruitNom.Mine] = new(BodyType.Rooted, Swell, blue),
        [FruitNom.PapayeSol] = new(BodyType.Biped, Punch, orange),
        [FruitNom.PapayeCiel] = new(BodyType.Winged, Punch, orange) { FallStyle = FallStyle.Papaya },
        [FruitNom.ShamanVortex] = new(BodyType.Biped, Cast, orange),
        [FruitNom.Polymorphe] = new(BodyType.Small, Cast, ice),
        [FruitNom.BananeSlip] = new(BodyType.Biped, Throw, yellow),
        [FruitNom.Mignon] = new(BodyType.Small, Crush, pink),
        [FruitNom.PasMignon] = new(BodyType.Heavy, Crush, pink),
        [FruitNom.bebeExplo] = new(BodyType.Small, Swell, blue),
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

    /// <summary>
    /// Never returns null and never throws for a strange number. The price is that a new fighter
    /// without an entry goes unnoticed: it appears as a biped that punches and splashes red. Add
    /// its line to the table together with its number. Repeated calls with one number give the same
    /// instance.
    /// </summary>
    public static Appearance Of(int num) => all.GetValueOrDefault(num, unknown);
}
