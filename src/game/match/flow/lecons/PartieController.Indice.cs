using Pellomar.Game.Models;

namespace Pellomar.Game.Match.Flow;

// When a beginner waits with nectar to spare, the hand points at a card.
public sealed partial class PartieController
{
    private const float patience = 0.5f, entreDeuxRegards = 0.1f, plusJamais = 10000;

    /// <summary>
    /// After this many seconds without a fighter the player gets a hint even where the lesson gives none, or nothing would ever happen.
    /// </summary>
    private const float champVideMax = 4;

    private static int LastCarteTuto = -1;
    private static float champVide;
    private static bool CantSendortForTuto2;

    /// <summary>Seconds for which no hint comes.</summary>
    public static float NoHandFor { get; set; } = -1;

    /// <summary>Since when the player has had the nectar for any card; 1 or less without it.</summary>
    public static float HeurePassageElixirMax { get; set; }

    public static bool CantShowHandTutoNectar { get; set; }

    /// <summary>The script has the word.</summary>
    public static bool CantSendort { get; set; }

    /// <summary>With more nectar than this, every card of the hand can be paid.</summary>
    public static int ElixirTuto => (MesStacks.Main.Max(carte => carte?.Price) ?? 5) - 1;

    private static bool CantPlayTooManyVrobs => FruitsJ1.DistinctBy(ia => ia.NumFruit).Count() >= (PremierTuto ? 2 : 3);

    private static bool SansIndice => champVide < champVideMax
        && (PremierTuto ? StarP1 == 0 || CantShowHandTutoNectar || CantSendort : CantSendortForTuto2);

    private static bool MainLibre =>
        GestionnaireStacks.BlockForNum == GestionnaireStacks.Libre && !TutoPopUp.CantPlacer && !StopAIS && !IDLEIAS && !Stop;

    public static void GestionMainTutoSiLeMecSendort()
    {
        if (SansIndice) return;

        if (_quantityElixir <= ElixirTuto) HeurePassageElixirMax = -1;
        else if (HeurePassageElixirMax <= 1 && MainLibre && !CantPlayTooManyVrobs && NoHandFor < 0) HeurePassageElixirMax = Time.Now;

        if (HeurePassageElixirMax <= 1 || Time.Now <= HeurePassageElixirMax + patience || !MainLibre) return;

        LastCarteTuto = ChoisirLIndice([.. MesStacks.Main.Select(carte => carte?.StackFruit.num ?? 0)], LastCarteTuto);
        GestionnaireStacks.CallMainTuto(LastCarteTuto);
        HeurePassageElixirMax = Time.Now + plusJamais;
    }

    /// <summary>The first slot, from 1, whose card can attack a tower; not the last one again if there is another. -1 for none.</summary>
    public static int ChoisirLIndice(int[] cartes, int derniere) => Enumerable.Range(1, cartes.Length)
        .Where(numero => cartes[numero - 1] is not (0 or FruitNom.Myrtille or FruitNom.Cactushelico))
        .OrderBy(numero => numero == derniere)
        .FirstOrDefault(-1);

    private static IEnumerator<Wait> Veiller()
    {
        while (ModelJoueur.is_tuto && !Stop)
        {
            champVide = MainLibre && !FruitsJ1.Any() ? champVide + entreDeuxRegards : 0;
            if (_quantityElixir < ElixirTuto) GestionnaireStacks.StopMainsTuto();
            GestionMainTutoSiLeMecSendort();
            yield return Wait.For(entreDeuxRegards);
        }
    }

    private static void OublierLIndice()
    {
        HeurePassageElixirMax = 0;
        LastCarteTuto = -1;
        NoHandFor = -1;
        champVide = 0;
        CantShowHandTutoNectar = false;
        CantSendortForTuto2 = false;
    }
}
