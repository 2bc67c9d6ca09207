using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Shop;

/// <summary>What the shop asks of the other pages. Each sets its own in its <see cref="Salle.Brancher"/>.</summary>
public static class LiensDeLaBoutique
{
    /// <summary>The player has just become a VIP.</summary>
    public static Action? VipAchete { get; set; }

    /// <summary>Shows what the last validated purchase brought.</summary>
    public static Action? ValidePaiement { get; set; }

    /// <summary>So many gems fly into the header; with true, its counter follows them.</summary>
    public static Action<int, bool>? LanceAnimgainGems { get; set; }

    /// <summary>The same with flowers.</summary>
    public static Action<int, bool>? LanceAnimgainDroplets { get; set; }

    /// <summary>The sheet of the bonus pots.</summary>
    public static Action? AfficherFichePots { get; set; }

    /// <summary>The sheet that opens the magic pot for gems.</summary>
    public static Action? AfficherFicheAchatPot { get; set; }
}
