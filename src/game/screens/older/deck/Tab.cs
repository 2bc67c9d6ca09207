using Pellomar.Game.Home;

namespace Pellomar.Game.Older;

/// <summary>A tab of the older deck page. The chosen one is gold and takes no clicks; the others are smaller.</summary>
public abstract class Tab : Button
{
    private readonly float restScale;

    protected Tab(int id, string caption, float width, float restScale, Action<int> OnSelectAction)
        : base(caption, ButtonColor.Violet, () => OnSelectAction(id), width, height: 88)
    {
        ID = id;
        this.restScale = restScale;
    }

    public int ID { get; }

    public bool _selected { get; private set; }

    /// <summary>Moves the marker of a row of tabs.</summary>
    public static void MoveSelector(Element Selector, float x)
    {
        Selector.KillTweens();
        Selector.MoveXTo(x, 0.35f, Ease.OutBackBy(0.7f));
    }

    public virtual void Choose(bool isChosen)
    {
        _selected = IgnoresPointer = isChosen;
        Color = isChosen ? ButtonColor.Gold : ButtonColor.Violet;
        Click.ChangeScale(isChosen ? 1 : restScale);
    }
}

public sealed class OngletDeckJoueur(int id, Action<int> onChoice) : Tab(id, TextPresets.Number(id), width: 108, restScale: 0.85f, onChoice);

/// <summary>The tab of a collection. Its badge shows a count while the other tab is chosen.</summary>
public sealed class OngletFruitChampi : Tab
{
    private readonly Badge notif;
    private int _nbNotif;

    public OngletFruitChampi(int id, string caption, Action<int> onChoice) : base(id, caption, width: 440, restScale: 0.9f, onChoice) =>
        notif = Badge.On(this);

    public override void Choose(bool isChosen)
    {
        base.Choose(isChosen);
        SetNotif(_nbNotif);
    }

    public void SetNotif(int nb)
    {
        var isNew = !notif.Active || nb > _nbNotif;
        _nbNotif = nb;
        notif.Count = _selected || nb <= 0 ? -1 : nb;
        if (!notif.Active || !isNew) return;

        notif.CompleteTweens();
        notif.Scale = new(1.25f);
        notif.ScaleTo(1, 0.15f, Ease.InBack);
        notif.MoveYTo(notif.Y + 0.07f * Theme.WorldUnit, 0.06f, Ease.OutBack).Loop(2, backAndForth: true);
    }
}
