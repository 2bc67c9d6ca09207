using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>
/// An offer as the player sees it. It stays the same object while newer rules replace the record behind it; when these drop its
/// number, it keeps the old one.
/// </summary>
public abstract class ModelOffre<T> where T : ParamOffre
{
    protected ModelOffre(T param)
    {
        this.param = param;
        param.OnDelete.AddListener(OnDelete);
    }

    public CustomEvent OnChange { get; } = new();
    public T param { get; private set; }
    public int num => param.num;

    /// <summary>For an offer that the shop has replaced: it no longer follows newer rules.</summary>
    public virtual void Retirer() => param.OnDelete.RemoveListener(OnDelete);

    protected abstract T? Chercher(int num);

    protected virtual void Remplacer(T ancien, T nouveau)
    {
        ancien.OnDelete.RemoveListener(OnDelete);
        nouveau.OnDelete.AddListener(OnDelete);
        param = nouveau;
    }

    private void OnDelete()
    {
        if (Chercher(num) is not { } nouveau || nouveau == param) return;
        Remplacer(param, nouveau);
        OnChange.Invoke();
    }
}

public sealed class ModelOffreFleur(ParamOffreFleur param) : ModelOffre<ParamOffreFleur>(param)
{
    public ParamOffreFleur paramFleur => param;
    public int gems => param.gems;
    public int droplets => param.droplets;

    protected override ParamOffreFleur? Chercher(int num) => ParamsBoutique.GetOffreFleur(num);
}

public sealed class ModelOffrePot(ParamOffrePot param) : ModelOffre<ParamOffrePot>(param)
{
    public ParamOffrePot paramPot => param;
    public int gems => param.gems;
    public TypePot typePot => (TypePot)param.pot_type;

    protected override ParamOffrePot? Chercher(int num) => ParamsBoutique.GetOffrePot(num);
}

public sealed class ModelOffreBooster(ParamOffreBooster param) : ModelOffre<ParamOffreBooster>(param)
{
    public int gems => param.gems;

    protected override ParamOffreBooster? Chercher(int num) => ParamsBoutique.GetOffreBooster(num);
}
