using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>
/// An offer as the player sees it. It stays the same object while newer rules replace the record behind it; when these drop its
/// number, it keeps the old one.
/// </summary>
public abstract class ModelOffer<T> where T : ParamOffer
{
    protected ModelOffer(T param)
    {
        this.param = param;
        param.OnDelete.AddListener(OnDelete);
    }

    public CustomEvent OnChange { get; } = new();
    public T param { get; private set; }
    public int num => param.num;

    /// <summary>For an offer that the shop has replaced: it no longer follows newer rules.</summary>
    public virtual void Remove() => param.OnDelete.RemoveListener(OnDelete);

    protected abstract T? Search(int num);

    protected virtual void Replace(T older, T newer)
    {
        older.OnDelete.RemoveListener(OnDelete);
        newer.OnDelete.AddListener(OnDelete);
        param = newer;
    }

    private void OnDelete()
    {
        if (Search(num) is not { } newer || newer == param) return;
        Replace(param, newer);
        OnChange.Invoke();
    }
}

public sealed class ModelOffreFleur(ParamOffreFleur param) : ModelOffer<ParamOffreFleur>(param)
{
    public ParamOffreFleur paramFleur => param;
    public int gems => param.gems;
    public int droplets => param.droplets;

    protected override ParamOffreFleur? Search(int num) => ParamsBoutique.GetOffreFleur(num);
}

public sealed class ModelOffrePot(ParamOffrePot param) : ModelOffer<ParamOffrePot>(param)
{
    public ParamOffrePot paramPot => param;
    public int gems => param.gems;
    public TypePot typePot => (TypePot)param.pot_type;

    protected override ParamOffrePot? Search(int num) => ParamsBoutique.GetOffrePot(num);
}

public sealed class ModelOffreBooster(ParamOffreBooster param) : ModelOffer<ParamOffreBooster>(param)
{
    public int gems => param.gems;

    protected override ParamOffreBooster? Search(int num) => ParamsBoutique.GetOffreBooster(num);
}
