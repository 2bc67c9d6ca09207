using Pellomar.Game.Ui;

namespace Pellomar.Game.Shell;

/// <summary>A panel on an overlay. Sprites take no clicks until it is gone.</summary>
public abstract class ModalPanel(string name) : Element(name)
{
    private Panel? panel;

    /// <summary>The panel has its answer, and takes no other.</summary>
    public bool IsClosing { get; private set; }

    internal void Open(Canvas parent)
    {
        panel = BuildPanel();
        Add(new Image { Tint = Palette.Overlay }.FillParent());
        Add(panel);
        parent.Add(this.FillParent());
        MyClickRaycaster.Block(this);
        Look.Alpha = 0;
        this.FadeAllTo(1, 0.23f);
        panel.PopIn(panel.GetScaleWithin(parent.Size), 0.28f);
    }

    protected abstract Panel BuildPanel();

    /// <summary>Runs the answer, then leaves.</summary>
    protected void Desinit(Action? reply = null)
    {
        if (IsClosing) return;

        IsClosing = true;
        reply?.Invoke();
        if (IsDestroyed) return;

        this.FadeAllTo(0, 0.23f);
        panel!.ScaleTo(0, 0.25f, Ease.InBack).Then(Destroy);
    }
}
