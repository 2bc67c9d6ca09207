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
    private const uint rouge = Palette.Rouge, orange = Palette.Orange, jaune = Palette.Jaune, vert = Palette.Vert, bleu = Palette.Bleu;
    private const uint violet = Palette.Prune, rose = Palette.Rose, lait = Palette.CremeClaire, glace = Palette.Glace;

    private static readonly Apparence inconnue = new(Carrure.Bipede, Coup.Poing, rouge);

    private static readonly Pointage tete = new("tete", Corps: 0), bras = new("bras-avant", Corps: 0.3f), entier = new(null, Corps: 0.8f);

    private static readonly Dictionary<int, Apparence> toutes = new()
    {
        [0] = new(Carrure.Enracine, Coup.Gonfler, orange) { GardeLeSoin = true },
        [1] = new(Carrure.Bipede, Coup.Fouet, rouge),
        [2] = new(Carrure.Bipede, Coup.Arc, jaune),
        [3] = new(Carrure.Bipede, Coup.Poing, vert),
        [4] = new(Carrure.Bipede, Coup.Sort, bleu),
        [5] = new(Carrure.Bipede, Coup.Tirer, orange),
        [6] = new(Carrure.Bipede, Coup.Fouet, vert),
        [7] = new(Carrure.Bipede, Coup.Ecraser, orange),
        [8] = new(Carrure.Petit, Coup.Ecraser, violet),
        [9] = new(Carrure.Lourd, Coup.Sort, violet),
        [10] = new(Carrure.Bipede, Coup.Sort, rose),
        [11] = new(Carrure.Lourd, Coup.Poing, orange),
        [12] = new(Carrure.Bipede, Coup.Souffler, orange),
        [13] = new(Carrure.Lourd, Coup.Ecraser, rouge),
        [14] = new(Carrure.Lourd, Coup.Charger, lait),
        [15] = new(Carrure.Bipede, Coup.Tirer, glace) { Pointage = tete, NaitPale = true, Douillet = true },
        [16] = new(Carrure.Bipede, Coup.Tirer, jaune) { Pointage = tete, NaitPale = true },
        [17] = new(Carrure.Bipede, Coup.Tirer, rouge) { Pointage = bras, NaitPale = true },
        [18] = new(Carrure.Bipede, Coup.Lancer, violet),
        [19] = new(Carrure.Bipede, Coup.Tirer, rose) { Pointage = bras, NaitPale = true, Douillet = true },
        [20] = new(Carrure.Lourd, Coup.Sort, bleu),
        [21] = new(Carrure.Bipede, Coup.Lancer, orange),
        [22] = new(Carrure.Ailes, Coup.Poing, rouge) { Chute = new() { Perd = ["cape"] } },
        [23] = new(Carrure.Lourd, Coup.Poing, jaune),
        [24] = new(Carrure.Bipede, Coup.Sort, orange),
        [25] = new(Carrure.Ailes, Coup.Souffler, orange) { Pointage = entier, Chute = Chute.Mangue, Douillet = true },
        [26] = new(Carrure.Ailes, Coup.Sort, bleu) { Pointage = entier, Chute = Chute.Myrtille, Douillet = true },
        [27] = new(Carrure.Suspendu, Coup.Tirer, rouge) { Pointage = entier, Chute = Chute.Cerise, Douillet = true },
        [28] = new(Carrure.Suspendu, Coup.Tirer, rouge) { Pointage = entier, Chute = Chute.Soeur, NaitPale = true, Douillet = true },
        [29] = new(Carrure.Suspendu, Coup.Arc, jaune) { Pointage = bras, Chute = Chute.Banane, Douillet = true },
        [30] = new(Carrure.Ailes, Coup.Souffler, violet) { Pointage = entier, Chute = Chute.Cassis, Douillet = true },
        [31] = new(Carrure.Suspendu, Coup.Lancer, vert) { Chute = new() { Perd = ["nacelle"] } },
        [32] = new(Carrure.Bipede, Coup.Sort, rose),
        [33] = new(Carrure.Lourd, Coup.Sort, rouge),
        [34] = new(Carrure.Bipede, Coup.Fouet, violet) { Douillet = true },
        [35] = new(Carrure.Ailes, Coup.Fouet, violet) { Chute = Chute.Ninja, Douillet = true },
        [36] = new(Carrure.Bipede, Coup.Lancer, orange),
        [37] = new(Carrure.Suspendu, Coup.Lancer, orange),
        [43] = new(Carrure.Bipede, Coup.Gonfler, rouge),
        [44] = new(Carrure.Bipede, Coup.Sort, orange),
        [45] = new(Carrure.Lourd, Coup.Sort, vert),
        [47] = new(Carrure.Ailes, Coup.Souffler, rose),
        [48] = new(Carrure.Ailes, Coup.Ecraser, rose) { Chute = Chute.Barbarigue },
        [49] = new(Carrure.Ailes, Coup.Sort, orange) { Chute = new() { Perd = ["balai", "chapeau"] } },
        [50] = new(Carrure.Suspendu, Coup.Fouet, vert),
        [51] = new(Carrure.Bipede, Coup.Tirer, rose),
        [52] = new(Carrure.Ailes, Coup.Tirer, rose),
        [53] = new(Carrure.Enracine, Coup.Sort, vert),
        [54] = new(Carrure.Enracine, Coup.Sort, vert),
        [55] = new(Carrure.Enracine, Coup.Sort, vert),
        [56] = new(Carrure.Enracine, Coup.Sort, vert),
        [57] = new(Carrure.Enracine, Coup.Sort, vert),
        [58] = new(Carrure.Lourd, Coup.Poing, rouge),
        [59] = new(Carrure.Lourd, Coup.Ecraser, rose),
        [60] = new(Carrure.Bipede, Coup.Tirer, rouge) { Pointage = bras, NaitPale = true },
        [61] = new(Carrure.Enracine, Coup.Gonfler, bleu),
        [62] = new(Carrure.Bipede, Coup.Poing, orange),
        [63] = new(Carrure.Ailes, Coup.Poing, orange) { Chute = Chute.Papaye },
        [64] = new(Carrure.Bipede, Coup.Sort, orange),
        [65] = new(Carrure.Petit, Coup.Sort, glace),
        [66] = new(Carrure.Bipede, Coup.Lancer, jaune),
        [67] = new(Carrure.Petit, Coup.Ecraser, rose),
        [68] = new(Carrure.Lourd, Coup.Ecraser, rose),
        [69] = new(Carrure.Petit, Coup.Gonfler, bleu),
    };

    /// <summary>What turns when it aims, if it does.</summary>
    public Pointage? Pointage { get; init; }

    /// <summary>How it comes down, if it flies.</summary>
    public Chute Chute { get; init; } = Chute.Commune;

    /// <summary>It is half transparent while it spawns.</summary>
    public bool NaitPale { get; init; }

    /// <summary>It also flinches at the life that a polymorph's copy loses by itself.</summary>
    public bool Douillet { get; init; }

    /// <summary>A heal colours it until the next blow.</summary>
    public bool GardeLeSoin { get; init; }

    public static Apparence De(int num) => toutes.GetValueOrDefault(num, inconnue);
}
