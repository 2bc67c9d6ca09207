using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Session;

/// <summary>One order to bring fighters onto the field, as the authority of the match gives it.</summary>
public sealed class GameServer_InstancierFruit
{
    public double TempsEcoule { get; init; }
    public int NumCeJoueur { get; init; }
    public int IDAction { get; init; }
    public float DelaiSpawn { get; init; }
    public int IdFruit { get; init; }

    /// <summary>The host's side.</summary>
    public bool Owner { get; init; }
    public bool ChoixJoueur { get; init; }
    public Floor Etage { get; init; }
    public List<int> ViewIDs { get; } = [];
    public int Level { get; init; }
    public int Fromspell { get; init; }
    public bool Autorise { get; init; } = true;
    public int posx { get; set; }
    public int posy { get; set; } = -1;
    public int vieactu { get; init; }
    public byte typeFruit { get; init; }
    public List<int>? SyncStack { get; init; }
    public int SyncUseSolde { get; init; }
}
