using static Pellomar.Engine.Channel;

namespace Pellomar.Game.Match.Looks;

/// <summary>How a fighter is built: it decides how it stands and walks.</summary>
public enum Carrure
{
    Bipede,
    Petit,
    Lourd,
    Ailes,

    /// <summary>Hangs below something: a balloon, an umbrella, a rotor.</summary>
    Suspendu,

    /// <summary>Grows in its pot, or lies in the ground.</summary>
    Enracine,
}

/// <summary>
/// How fighters move: standing and walking for each build, blows for each way to strike. Only pictures: lengths and the moments that the
/// rules wait for belong to the fighter's own clips. A blow lands halfway.
/// </summary>
public static partial class Gestuelle
{
    private const string Tout = "tout", JambeAvant = "tout/jambe-avant", JambeArriere = "tout/jambe-arriere";
    private const string Buste = "tout/buste", BrasAvant = "tout/buste/bras-avant", BrasArriere = "tout/buste/bras-arriere";

    /// <summary>How far a fighter comes with one round of its walk, in the units of its drawing.</summary>
    public static float Foulee(Carrure carrure) => carrure switch
    {
        Carrure.Petit => 1,
        Carrure.Lourd => 1.2f,
        Carrure.Ailes or Carrure.Suspendu => 0,
        _ => 1.05f,
    };

    public static Clip Repos(Carrure carrure) => carrure switch
    {
        Carrure.Ailes => vol,
        Carrure.Suspendu => suspension,
        Carrure.Enracine => balancement,
        _ => respiration,
    };

    public static Clip Marche(Carrure carrure) => carrure switch
    {
        Carrure.Ailes => vol,
        Carrure.Suspendu => suspension,
        Carrure.Enracine => balancement,
        Carrure.Petit => trottinement,
        Carrure.Lourd => dandinement,
        _ => pas,
    };

    /// <summary>What goes on during a blow: wings don't stop.</summary>
    public static Clip? PendantLaFrappe(Carrure carrure) => carrure is Carrure.Ailes or Carrure.Suspendu ? ailes : null;

    private static readonly Clip respiration = new("", 1)
    {
        { Buste, ScaleY, (0, 1), (0.5f, 1.045f), (1, 1) },
        { Buste, ScaleX, (0, 1), (0.5f, 0.98f), (1, 1) },
        { BrasAvant, Turn, (0, -3), (0.5f, 5), (1, -3) },
        { BrasArriere, Turn, (0, 3), (0.5f, -5), (1, 3) },
        { "tout/buste/cape", Turn, (0, 0), (0.5f, 6), (1, 0) },
        { "tout/buste/queue", Turn, (0, -8), (0.5f, 8), (1, -8) },
        { "tout/buste/aile-avant", Turn, (0, 0), (0.5f, 10), (1, 0) },
        { "tout/buste/aile-arriere", Turn, (0, 0), (0.5f, -10), (1, 0) },
    };

    private static readonly Clip balancement = new("", 1)
    {
        { Buste, Turn, (0, -2), (0.5f, 2), (1, -2) },
        { Buste, ScaleY, (0, 1), (0.25f, 1.03f), (0.5f, 1), (0.75f, 1.03f), (1, 1) },
        { BrasAvant, Turn, (0, -5), (0.5f, 6), (1, -5) },
        { BrasArriere, Turn, (0, 6), (0.5f, -5), (1, 6) },
    };

    // Two steps a round. The foot in the air comes forwards, the other one stands and slides back; the body is low when both touch the
    // ground.
    private static readonly Clip pas = new("", 1)
    {
        { JambeAvant, Turn, (0, 30), (0.5f, -30), (1, 30) },
        { JambeArriere, Turn, (0, -30), (0.5f, 30), (1, -30) },
        { JambeAvant, Y, (0.5f, 0), (0.75f, 0.09f), (1, 0) },
        { JambeArriere, Y, (0, 0), (0.25f, 0.09f), (0.5f, 0) },
        { Tout, Y, (0, 0), (0.08f, 0.05f), (0.25f, 0.11f), (0.42f, 0.05f), (0.5f, 0), (0.58f, 0.05f), (0.75f, 0.11f), (0.92f, 0.05f),
            (1, 0) },
        { Buste, ScaleY, (0, 0.92f), (0.25f, 1.05f), (0.5f, 0.92f), (0.75f, 1.05f), (1, 0.92f) },
        { Buste, ScaleX, (0, 1.06f), (0.25f, 0.97f), (0.5f, 1.06f), (0.75f, 0.97f), (1, 1.06f) },
        { Buste, Turn, (0, -8), (0.5f, -1), (1, -8) },
        { BrasAvant, Turn, (0, -22), (0.5f, 20), (1, -22) },
        { BrasArriere, Turn, (0, -20), (0.5f, 22), (1, -20) },
        { "tout/buste/cape", Turn, (0, -8), (0.25f, 4), (0.5f, -8), (0.75f, 4), (1, -8) },
        { "tout/buste/queue", Turn, (0, -12), (0.5f, 12), (1, -12) },
        { "tout/buste/aile-avant", Turn, (0, 0), (0.25f, 16), (0.5f, 0), (0.75f, 16), (1, 0) },
        { "tout/buste/aile-arriere", Turn, (0, 0), (0.25f, -16), (0.5f, 0), (0.75f, -16), (1, 0) },
        { "ombre", ScaleX, (0, 1.05f), (0.25f, 0.85f), (0.5f, 1.05f), (0.75f, 0.85f), (1, 1.05f) },
    };

    // Little ones hop from foot to foot.
    private static readonly Clip trottinement = new("", 1)
    {
        { JambeAvant, Turn, (0, 35), (0.5f, -35), (1, 35) },
        { JambeArriere, Turn, (0, -35), (0.5f, 35), (1, -35) },
        { Tout, Y, (0, 0), (0.08f, 0.11f), (0.25f, 0.24f), (0.42f, 0.11f), (0.5f, 0), (0.58f, 0.11f), (0.75f, 0.24f), (0.92f, 0.11f),
            (1, 0) },
        { Tout, Turn, (0, 0), (0.25f, 9), (0.5f, 0), (0.75f, -9), (1, 0) },
        { Buste, ScaleY, (0, 0.84f), (0.25f, 1.08f), (0.5f, 0.84f), (0.75f, 1.08f), (1, 0.84f) },
        { Buste, ScaleX, (0, 1.12f), (0.25f, 0.95f), (0.5f, 1.12f), (0.75f, 0.95f), (1, 1.12f) },
        { BrasAvant, Turn, (0, -10), (0.25f, 40), (0.5f, -10), (0.75f, 40), (1, -10) },
        { BrasArriere, Turn, (0, 10), (0.25f, -40), (0.5f, 10), (0.75f, -40), (1, 10) },
        { "ombre", ScaleX, (0, 1.05f), (0.25f, 0.7f), (0.5f, 1.05f), (0.75f, 0.7f), (1, 1.05f) },
    };

    // Big ones throw their weight from side to side; the ground feels it.
    private static readonly Clip dandinement = new("", 1)
    {
        { JambeAvant, Turn, (0, 26), (0.5f, -26), (1, 26) },
        { JambeArriere, Turn, (0, -26), (0.5f, 26), (1, -26) },
        { JambeAvant, Y, (0.5f, 0), (0.78f, 0.13f), (1, 0) },
        { JambeArriere, Y, (0, 0), (0.28f, 0.13f), (0.5f, 0) },
        { Tout, Y, (0, 0), (0.28f, 0.06f), (0.5f, 0), (0.78f, 0.06f), (1, 0) },
        { Buste, Turn, (0, -3), (0.25f, -9), (0.5f, -3), (0.75f, 6), (1, -3) },
        { Buste, X, (0, 0), (0.25f, 0.04f), (0.5f, 0), (0.75f, -0.04f), (1, 0) },
        { Buste, ScaleY, (0, 0.9f), (0.12f, 0.97f), (0.28f, 1.03f), (0.5f, 0.9f), (0.62f, 0.97f), (0.78f, 1.03f), (1, 0.9f) },
        { Buste, ScaleX, (0, 1.07f), (0.28f, 0.98f), (0.5f, 1.07f), (0.78f, 0.98f), (1, 1.07f) },
        { BrasAvant, Turn, (0, -16), (0.5f, 18), (1, -16) },
        { BrasArriere, Turn, (0, -18), (0.5f, 16), (1, -18) },
        { "tout/buste/queue", Turn, (0, -14), (0.5f, 14), (1, -14) },
    };

    private static readonly Clip ailes = new("", 1)
    {
        { "tout/buste/aile-avant", Turn, Battre(3, -12, 32) },
        { "tout/buste/aile-avant", ScaleY, Battre(3, 0.9f, 1.08f) },
        { "tout/buste/aile-arriere", Turn, Battre(3, 12, -32) },
        { "tout/buste/helice", ScaleX, Battre(5, 1, 0.3f) },
        { JambeAvant, Turn, (0, -6), (0.5f, 10), (1, -6) },
        { JambeArriere, Turn, (0, 8), (0.5f, -8), (1, 8) },
    };

    private static readonly Clip vol = new("", 1)
    {
        ailes,
        { Tout, Y, (0, -0.07f), (0.5f, 0.09f), (1, -0.07f) },
        { Buste, Turn, (0, -5), (0.5f, -1), (1, -5) },
        { Buste, ScaleY, (0, 1.03f), (0.5f, 0.98f), (1, 1.03f) },
        { BrasAvant, Turn, (0, -6), (0.5f, 10), (1, -6) },
        { BrasArriere, Turn, (0, 6), (0.5f, -10), (1, 6) },
        { "tout/buste/cape", Turn, Battre(2, -7, 9) },
        { "tout/buste/queue", Turn, (0, -14), (0.5f, 14), (1, -14) },
        { "ombre", ScaleX, (0, 1), (0.5f, 0.88f), (1, 1) },
    };

    private static readonly Clip suspension = new("", 1)
    {
        ailes,
        { Tout, Y, (0, -0.06f), (0.5f, 0.08f), (1, -0.06f) },
        { Tout, Turn, (0, -5), (0.5f, 4), (1, -5) },
        { BrasAvant, Turn, (0, -4), (0.5f, 8), (1, -4) },
        { "ombre", ScaleX, (0, 1), (0.5f, 0.88f), (1, 1) },
    };

    internal static (float, float)[] Battre(int fois, float repos, float extreme) =>
        [.. Enumerable.Range(0, 2 * fois + 1).Select(i => (i / (2f * fois), i % 2 == 0 ? repos : extreme))];
}
