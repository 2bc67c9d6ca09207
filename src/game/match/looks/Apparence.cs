/*
 * Maps the number of a fighter to the way it is drawn and animated: its build, its kind of blow,
 * the colour of its splash, and some optional traits. De is the way in; it reads a table that is
 * filled once, when the type is first used, and falls back on a plain look for a number without an
 * entry. The entries are shared by all fighters of a kind and their properties can only be set at
 * creation, so nothing that belongs to a single fighter or changes during a match can be kept
 * here.
 */
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Match.Looks;

/// <summary>How the aim of a fighter is shared between its figure and one of its parts, which takes the rest.</summary>
/// <param name="Corps">The share of the whole figure.</param>
public sealed record Pointage(string? Partie, float Corps);

/// <summary>How a kind of fighter looks and moves.</summary>
/// <param name="Jus">What splashes when it bursts.</param>
public sealed record Apparence(Carrure Carrure, Coup Coup, SKColor Jus)
{
    /// <summary>
    /// Short names that keep the table below readable. They are plain uint constants, which SKColor
    /// converts implicitly when an Apparence is built, so the Palette members behind them must stay
    /// compile-time constants too.
    /// </summary>
    private const uint rouge = Palette.Rouge, orange = Palette.Orange, jaune = Palette.Jaune, vert = Palette.Vert, bleu = Palette.Bleu;
    private const uint violet = Palette.Prune, rose = Palette.Rose, lait = Palette.CremeClaire, glace = Palette.Glace;

    /// <summary>
    /// The look for numbers missing from the table. It sets no optional trait, so such a fighter
    /// has no Pointage, falls like Chute.Commune and is neither NaitPale nor Douillet.
    /// </summary>
    private static readonly Apparence inconnue = new(Carrure.Bipede, Coup.Poing, rouge);

    /// <summary>
    /// Must stay above the table: static fields are initialised in the order of the text, and an
    /// entry built earlier would silently receive null, which means no aiming at all. For an aim of
    /// 40 degrees, tete leaves the figure still and turns the head by 40; bras turns the figure by
    /// 12 and the arm by the other 28; entier turns the figure by 32 and names no part for the
    /// rest.
    /// </summary>
    private static readonly Pointage tete = new("tete", Corps: 0), bras = new("bras-avant", Corps: 0.3f), entier = new(null, Corps: 0.8f);

    /// <summary>
    /// One entry for each known number. The index syntax lets a second entry with the same key
    /// replace the first without an error, so look for the number before adding one. What an entry
    /// leaves out keeps the default declared below the table, so a flyer without its own Chute
    /// comes down like Chute.Commune. Part names, as in Perd, must match those of the fighter's
    /// drawing: Chute.Cadavres leaves out the parts whose names are equal, so with "cape" the
    /// falling body has no cape, whereas a misspelt name would leave it on.
    /// </summary>
    private static readonly Dictionary<int, Apparence> toutes = new()
    {
        [FruitNom.NadaAussi] = new(Carrure.Enracine, Coup.Gonfler, orange) { GardeLeSoin = true },
        [FruitNom.fraise] = new(Carrure.Bipede, Coup.Fouet, rouge),
        [FruitNom.Bannane] = new(Carrure.Bipede, Coup.Arc, jaune),
        [FruitNom.Poire] = new(Carrure.Bipede, Coup.Poing, vert),
        [FruitNom.Myrtille] = new(Carrure.Bipede, Coup.Sort, bleu),
        [FruitNom.Carotte] = new(Carrure.Bipede, Coup.Tirer, orange),
        [FruitNom.MamieKiwi] = new(Carrure.Bipede, Coup.Fouet, vert),
        [FruitNom.Orangegivr] = new(Carrure.Bipede, Coup.Ecraser, orange),
        [FruitNom.Raisinstrois] = new(Carrure.Petit, Coup.Ecraser, violet),
        [FruitNom.Mamanraisin] = new(Carrure.Lourd, Coup.Sort, violet),
        [FruitNom.Framboisesexy] = new(Carrure.Bipede, Coup.Sort, rose),
        [FruitNom.Orangete] = new(Carrure.Lourd, Coup.Poing, orange),
        [FruitNom.Manguesol] = new(Carrure.Bipede, Coup.Souffler, orange),
        [FruitNom.Grombsteque] = new(Carrure.Lourd, Coup.Ecraser, rouge),
        [FruitNom.NoixdeCoco] = new(Carrure.Lourd, Coup.Charger, lait),
        [FruitNom.Citrongivr] = new(Carrure.Bipede, Coup.Tirer, glace) { Pointage = tete, NaitPale = true, Douillet = true },
        [FruitNom.Citron] = new(Carrure.Bipede, Coup.Tirer, jaune) { Pointage = tete, NaitPale = true },
        [FruitNom.Cerisesol] = new(Carrure.Bipede, Coup.Tirer, rouge) { Pointage = bras, NaitPale = true },
        [FruitNom.Figuecollante] = new(Carrure.Bipede, Coup.Lancer, violet),
        [FruitNom.Fraisefille] = new(Carrure.Bipede, Coup.Tirer, rose) { Pointage = bras, NaitPale = true, Douillet = true },
        [FruitNom.Papacassis] = new(Carrure.Lourd, Coup.Sort, bleu),
        [FruitNom.Carottemortier] = new(Carrure.Bipede, Coup.Lancer, orange),
        [FruitNom.Superceriseinvo] = new(Carrure.Ailes, Coup.Poing, rouge) { Chute = new() { Perd = ["cape"] } },
        [FruitNom.Ananas] = new(Carrure.Lourd, Coup.Poing, jaune),
        [FruitNom.Abrico] = new(Carrure.Bipede, Coup.Sort, orange),
        [FruitNom.DragonMangueerien] = new(Carrure.Ailes, Coup.Souffler, orange)
        {
            Pointage = entier, Chute = Chute.Mangue, Douillet = true,
        },
        [FruitNom.MyrtilleAnge] = new(Carrure.Ailes, Coup.Sort, bleu) { Pointage = entier, Chute = Chute.Myrtille, Douillet = true },
        [FruitNom.Cerisevolanteseule] = new(Carrure.Suspendu, Coup.Tirer, rouge)
        {
            Pointage = entier, Chute = Chute.Cerise, Douillet = true,
        },
        [FruitNom.Doublecerisesvolantes] = new(Carrure.Suspendu, Coup.Tirer, rouge)
        {
            Pointage = entier, Chute = Chute.Soeur, NaitPale = true, Douillet = true,
        },
        [FruitNom.Bannanevolante] = new(Carrure.Suspendu, Coup.Arc, jaune) { Pointage = bras, Chute = Chute.Banane, Douillet = true },
        [FruitNom.Cassiscinq] = new(Carrure.Ailes, Coup.Souffler, violet) { Pointage = entier, Chute = Chute.Cassis, Douillet = true },
        [FruitNom.Melongolfiere] = new(Carrure.Suspendu, Coup.Lancer, vert) { Chute = new() { Perd = ["nacelle"] } },
        [FruitNom.PamplemousseShadock] = new(Carrure.Bipede, Coup.Sort, rose),
        [FruitNom.PommeverteZeus] = new(Carrure.Lourd, Coup.Sort, rouge),
        [FruitNom.PruneNinjasol] = new(Carrure.Bipede, Coup.Fouet, violet) { Douillet = true },
        [FruitNom.PruneNinjaAir] = new(Carrure.Ailes, Coup.Fouet, violet) { Chute = Chute.Ninja, Douillet = true },
        [FruitNom.Pechecerfvolant] = new(Carrure.Bipede, Coup.Lancer, orange),
        [FruitNom.Pechedeltaplane] = new(Carrure.Suspendu, Coup.Lancer, orange),
        [FruitNom.Pommerougebombe] = new(Carrure.Bipede, Coup.Gonfler, rouge),
        [FruitNom.Abricotmagicienelectrique] = new(Carrure.Bipede, Coup.Sort, orange),
        [FruitNom.Poirecosmonaute] = new(Carrure.Lourd, Coup.Sort, vert),
        [FruitNom.Dragonruit] = new(Carrure.Ailes, Coup.Souffler, rose),
        [FruitNom.FiguedeBarbarievolante] = new(Carrure.Ailes, Coup.Ecraser, rose) { Chute = Chute.Barbarigue },
        [FruitNom.Abricotvolant] = new(Carrure.Ailes, Coup.Sort, orange) { Chute = new() { Perd = ["balai", "chapeau"] } },
        [FruitNom.MamieKiwivolante] = new(Carrure.Suspendu, Coup.Fouet, vert),
        [FruitNom.PrincesseLeechieterrestre] = new(Carrure.Bipede, Coup.Tirer, rose),
        [FruitNom.PrincesseLeechivolante] = new(Carrure.Ailes, Coup.Tirer, rose),
        [FruitNom.CactusTornade] = new(Carrure.Enracine, Coup.Sort, vert),
        [FruitNom.Cactusbowling] = new(Carrure.Enracine, Coup.Sort, vert),
        [FruitNom.CactusChasseur] = new(Carrure.Enracine, Coup.Sort, vert),
        [FruitNom.Cactushelico] = new(Carrure.Enracine, Coup.Sort, vert),
        [FruitNom.Cactusbombardier] = new(Carrure.Enracine, Coup.Sort, vert),
        [FruitNom.Pastequeboxeur] = new(Carrure.Lourd, Coup.Poing, rouge),
        [FruitNom.FiguedeBarbariesol] = new(Carrure.Lourd, Coup.Ecraser, rose),
        [FruitNom.Supercerise] = new(Carrure.Bipede, Coup.Tirer, rouge) { Pointage = bras, NaitPale = true },
        [FruitNom.Mine] = new(Carrure.Enracine, Coup.Gonfler, bleu),
        [FruitNom.PapayeSol] = new(Carrure.Bipede, Coup.Poing, orange),
        [FruitNom.PapayeCiel] = new(Carrure.Ailes, Coup.Poing, orange) { Chute = Chute.Papaye },
        [FruitNom.ShamanVortex] = new(Carrure.Bipede, Coup.Sort, orange),
        [FruitNom.Polymorphe] = new(Carrure.Petit, Coup.Sort, glace),
        [FruitNom.BananeSlip] = new(Carrure.Bipede, Coup.Lancer, jaune),
        [FruitNom.Mignon] = new(Carrure.Petit, Coup.Ecraser, rose),
        [FruitNom.PasMignon] = new(Carrure.Lourd, Coup.Ecraser, rose),
        [FruitNom.bebeExplo] = new(Carrure.Petit, Coup.Gonfler, bleu),
    };

    /// <summary>What turns when it aims, if it does.</summary>
    public Pointage? Pointage { get; init; }

    /// <summary>How it comes down, if it flies.</summary>
    public Chute Chute { get; init; } = Chute.Commune;

    /// <summary>The fighter is half transparent while it spawns.</summary>
    public bool NaitPale { get; init; }

    /// <summary>The fighter also flinches at the life that a polymorph's copy loses by itself.</summary>
    public bool Douillet { get; init; }

    /// <summary>A heal colours it until the next blow.</summary>
    public bool GardeLeSoin { get; init; }

    /// <summary>
    /// Never returns null and never throws for an unknown number, so a new fighter without an entry
    /// shows up as a red biped that punches instead of stopping the match. The same instance comes
    /// back on each call for a number; a variation needs a copy made with a "with" expression.
    /// </summary>
    public static Apparence De(int num) => toutes.GetValueOrDefault(num, inconnue);
}
