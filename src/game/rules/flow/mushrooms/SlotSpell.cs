using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Game.Flow;

/// <summary>The place of one mushroom in a match, which all devices know by its number: it takes the touch, and the match's answer.</summary>
public sealed partial class SlotSpell : SyncableMobel
{
    /// <summary>The slot belongs to the side of this device.</summary>
    public required bool IsMine { get; init; }

    /// <summary>The spell of its card; null on the slots of the partners in a match of two against two.</summary>
    public Abs_Pouvoir? monSpell { get; private set; }

    public ModelPouvoirCarte monPouvoir => monSpell?.monPouvoir ?? throw new InvalidOperationException("A partner's slot has no card.");

    public Abs_Pouvoir.State State => monSpell?._Now ?? Abs_Pouvoir.State.None;

    /// <summary>Seconds from the last cast to its work.</summary>
    public float Delay { get; private set; }

    /// <summary>When it was last cast, on the clock of the match; 0 before any use.</summary>
    public double LastUsed
    {
        get;
        set
        {
            field = value;
            if (value > 0) monSpell?.CatchUp();
        }
    }

    public bool clickable => IsMine && PartieController.CanPlay && !PartieController.Stop && !ParamsPartie.isReplay;

    /// <summary>The player touches it.</summary>
    public void Touch()
    {
        if (!clickable || CantUseForTutorage) return;

        UseSpell();
        CallStopHanding();
    }

    /// <summary>Asks the match to cast it, after that many seconds; refused without a trace when it is not ready then.</summary>
    public void UseSpell(float delay = 0)
    {
        if (monSpell is null) return;

        if (delay <= 0) monSpell.UseSpell();
        else After(delay, monSpell.UseSpell);
    }

    /// <summary>For the sessions: the match has agreed, and it starts to work after <paramref name="delai"/>.</summary>
    public void LancerPouvoir(int pouvoirID, int pouvoirNiv, double delai, float lastUsed)
    {
        if (monSpell is null || pouvoirID != monSpell.ID || pouvoirNiv != monSpell.NIV) return;

        Delay = (float)delai;
        monSpell.UtiliseLePouvoir(Delay);
        LastUsed = lastUsed;
    }

    /// <summary>Takes the card at that place in the deck of its side.</summary>
    internal void Init(int pos)
    {
        monSpell = Abs_Pouvoir.GetPouvoir(pos, IsMine, this);
        CantUseForTutorage = IsMine && IsRage && PartieController.IsFirstLesson;
    }

    protected override void OnUpdate()
    {
        if (monSpell is null) return;

        monSpell.Update();
        if (IsMine) GestionAideTuto();
    }
}
