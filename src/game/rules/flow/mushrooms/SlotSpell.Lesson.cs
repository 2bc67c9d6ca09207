using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Game.Flow;

// The hand that points at a mushroom in the first lesson, when casting it is worth while.
public sealed partial class SlotSpell
{
    private const int enoughNectar = 9;

    /// <summary>The hand points at one of the mushrooms.</summary>
    public static bool handing => GestionSpells.Slot1?.MainTuto == true || GestionSpells.Slot2?.MainTuto == true;

    /// <summary>The hand points at this one.</summary>
    public bool MainTuto { get; private set; }

    /// <summary>The rage is locked until the lesson comes to it.</summary>
    public bool CantUseForTutorage { get; private set; }

    private bool IsRage => monPouvoir.num == ChampiNom.rage;

    private bool IsWorthwhile => monPouvoir.num switch
    {
        ChampiNom.rage => PartieController.FruitsJ1.Count() >= 2,
        ChampiNom.boostnectar => PartieController._quantityElixir < enoughNectar,
        _ => false,
    };

    public void CallHandTuto()
    {
        if (PartieController.StarP1 != 2 || !TutoPopUp.CanHandChampis || handing) return;

        if (IsRage && CantUseForTutorage)
        {
            CantUseForTutorage = false;
            MyrtilleBordure.CallTexteMyrtilleNoBlockage(Texts.LessonFruitInPlace, temps: 4, DelaiInitial: 0.15f);
        }

        MainTuto = true;
    }

    private void CallStopHanding()
    {
        MainTuto = false;
        if (!ModelJoueur.is_tuto) return;

        PartieController.HeurePassageElixirMax = -1;
        GestionnaireStacks.StopMainsTuto();
        PartieController.GestionMainTutoSiLeMecSendort();
    }

    private void GestionAideTuto()
    {
        if (!TutoPopUp.CanHandChampis || MultiplayerEventsManager.TempEcoule < ParamsPartie.DureeCacheChampi) return;

        if (PartieController.Stop || State != Abs_Pouvoir.State.Dispo || monSpell!.IsRequested) MainTuto = false;
        else if (IsWorthwhile) CallHandTuto();
        else if (MainTuto) CallStopHanding();
    }
}
