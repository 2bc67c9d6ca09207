using static Pellomar.Game.Params.ParamsIleAuxChampis;

namespace Pellomar.Game.Models;

/// <summary>A worker, or at level 0 the place for one.</summary>
public sealed class IACUniteProduction
{
    private MilestoneRange milestones;

    public IACUniteProduction(IACZoneProduction zone, int num, int level)
    {
        Zone = zone;
        Num = num;
        Debloquer(level);
    }

    public IACZoneProduction Zone { get; }
    public int Num { get; }
    public int NivActu { get; private set; }

    /// <summary>The price of the next level.</summary>
    public double CoutUpgrade { get; private set; }

    /// <summary>Chillies a minute.</summary>
    public double ProductionActuelle { get; private set; }

    /// <summary>The milestones that the worker has reached.</summary>
    public int NbPaliers { get; private set; }

    public IleUniteProduction? ParamsDebut => Zone.Places.ElementAtOrDefault(Num);
    public int PeviousMultiplicatorLvl => milestones.Previous;
    public int NextMultiplicatorLvl => milestones.Next;
    public int NextMultiplicatorValue => milestones.NextValue;
    public bool Upgradable => Rules.Production.CanUpgrade(NivActu);
    public int CoutAchatBaguette => ParamsDebut?.baguette_deblocage ?? 0;

    /// <summary>How far the worker is from one milestone to the next, from 0 to 1.</summary>
    public float Progress => (NivActu - PeviousMultiplicatorLvl + 0.01f) / ((float)NextMultiplicatorLvl - PeviousMultiplicatorLvl);

    public void Debloquer(int niv)
    {
        NivActu = niv;
        CoutUpgrade = Rules.Production.CoutUpgrade(ParamsDebut, niv);
        (ProductionActuelle, NbPaliers) = Rules.Production.GetOutput(ParamsDebut, niv);
        milestones = Rules.Production.GetInfoMulitplicateurs(niv);
    }
}
