using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Gallery.Scenes;

/// <summary>The shell's windows, each over the loading screen.</summary>
public static class Dialogues
{
    /// <summary>A text that is too long even for the smallest size: it scrolls.</summary>
    public static SceneObject LongDialogue() => Over(DialogManager.Create(1), () =>
    {
        var text = string.Join(" ", ModelTexte.DESCRIPTIONS_FRUITS.Skip(1).Take(30).Select(ModelTexte.GetTexte));
        NativeDialogs.AfficheDialog(Texts.ErrorTitle, text, Texts.Yes, forceAffichage: true);
    });

    public static SceneObject Rating() => Over(ReferencePopups.Create(1), () => PopUpRating.CallPopUpRating(() => { }));

    /// <summary>An address that is not handed to a browser.</summary>
    public static SceneObject WebPage() => Over(MyWebView.Create(1), () => ComportementsPlateforme.AfficheIFrame("about:blank"));

    /// <summary>The three layouts, one after the other.</summary>
    public static SceneObject Popups() => Over(PopupsManager.Create(), () =>
    {
        foreach (var kind in new[] { PopupsManager.KindOfPopup.Dialogue_IOS, PopupsManager.KindOfPopup.Dialogue_WebGL, default })
            PopupsManager.InstancierPopUp(new DataPopup_Dialogue
            {
                ID = kind,
                forceOnTop = true,
                titre = Texts.ReviewTitle,
                texte = Texts.ReviewText,
                boutons = [new(Texts.Yes), new(Texts.No), new(Texts.ReviewLater, closeOnClick: false)],
            });
    });

    /// <summary>
    /// The home's camera, and a text field in the world. On a wide screen, too, the page fills the picture between the bars.
    /// </summary>
    public static SceneObject HomeFraming()
    {
        Toolkit.OpenGates();
        var size = M3Camera.HomeCanvasSize;
        var page = new Element("home") { Size = size };
        page.Add(new Image("ui/frame-cream") { Fill = Fill.Sliced }.FillParent());
        page.Add(new Label($"{size.X:0} x {size.Y:0}", 60) { Y = 150 });
        page.Add(new Image("frames/well-cream") { Fill = Fill.Sliced, Size = new(480, 90) });
        page.Add(new Custom_TMP_TextInput_QZT("A field in the world", 34) { Size = new(420, 70) });
        return new("framing") { M3Camera.CreateHome(), page, new MyClickRaycaster() };
    }

    private static SceneObject Over(Canvas windows, Action ask) => new("dialogs") { Shell.LoadingScreen(), windows, new Asker(ask) };

    private sealed class Asker(Action ask) : Component
    {
        protected override void OnStart() => ask();
    }
}
