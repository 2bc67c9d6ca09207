using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Older;

/// <summary>
/// Fields in a frame, over a veil of their own. It is hidden until it is asked for, and neither slides nor counts as a sheet.
/// </summary>
public abstract class OlderForm : Component<Element>
{
    private readonly Column fields = new(Theme.Gap);

    protected OlderForm(string title)
    {
        var frame = new SheetFrame { Title = title };
        frame.Body.With(
            fields,
            new Row(Theme.BigGap)
            {
                new Button(Texts.Cancel, ButtonColor.Red, MasquerFormulaire),
                new Button(Texts.FormOk, ButtonColor.Green, Send),
            });
        Window = new Image(name: "form") { Tint = Palette.SheetOverlay, Active = false }.FillParent().With(frame);
        new Element(GetType().Name).FillParent().With(Window).Add(this);
    }

    protected Element Window { get; }

    /// <summary>Creates a form over the home that is shown; null without a home.</summary>
    public static T? Create<T>() where T : OlderForm, new()
    {
        if (RefPopUpsHome.instance is not { } home) return null;

        var form = new T();
        home.Canvasparent.Add(form.Owner);
        return form;
    }

    public virtual void MasquerFormulaire() => Window.Active = false;

    protected abstract void Send();

    /// <summary>Adds a line to the form: a caption and its input.</summary>
    protected T Row<T>(string caption, T input) where T : Element
    {
        fields.Add(new Row(Theme.Gap) { TextPresets.Brown(caption).OnOneLine(280).AlignedLeft(), input });
        return input;
    }

    protected Field Row(string caption) => Row(caption, new Field("", width: 600) { Name = $"field {caption}" });
}
