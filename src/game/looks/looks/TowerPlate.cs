using Pellomar.Game.Fight;
using Pellomar.Game.Net;

namespace Pellomar.Game.Looks;

/// <summary>
/// What stands at the foot of a tower: its life in figures, on a small plate under its level. Once it is hurt, they stand on its bar.
/// </summary>
public sealed class TowerPlate : SceneObject
{
    private const string frame = "towers/life-background";
    private const float height = 0.8f;

    private readonly Label HPtxt = new("", 56) { Order = 1 };
    private readonly Label LvlSolo = new("", 38) { Order = 1 };
    private readonly Sprite background = new("towers/plate") { Scale = new(0.8f) };
    private readonly Sprite badge = new(frame) { Scale = new(height / 0.5f), Size = new(1.15f, 0.5f), Fill = Fill.Sliced };
    private readonly SceneObject SocleSolo;
    private int shownLife = -1;

    public TowerPlate() : base("plate")
    {
        SocleSolo = new("pedestal") { Position = new(0, height), Contents = { background, LvlSolo } };
        Add(new SortGroup { Order = DrawOrder.Bars + 1, IsTopLevel = true });
        Add(badge);
        Add(SocleSolo);
        Add(HPtxt);
    }

    /// <summary>A tower's life bar: wide, and framed in gold, since it lies on the floor's edge, which has the side's colour too.</summary>
    public static LifeBar CreateBar() => new(width: 3.1f, height) { Frame = frame, Edge = 0.14f };

    public void Prepare(Abs_IA tower)
    {
        background.Source = tower._isLeft ? "towers/plate" : "towers/plate-red";
        LvlSolo.Text = Quillvexs_Client.type_de_partie is TypeDePartie.ami or TypeDePartie.double_ami ? "=" : $"{tower.GetLvl}";
    }

    public void Show(Abs_IA tower)
    {
        SocleSolo.Active = tower.isFullLife;
        badge.Active = tower.isFullLife || tower.viesync <= 0;
        var life = Math.Max(0, tower.viesync);
        if (life == shownLife) return;

        shownLife = life;
        HPtxt.Text = $"{life}";
    }
}
