using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home;

/// <summary>The languages that the server offers. However it closes, the settings come back.</summary>
public sealed class GestionFicheChoixLangue : Sheet<GestionFicheChoixLangue>
{
    private const float sizeItemLangue = 0.6f * Theme.WorldUnit;
    private const int inView = 8;

    public GestionFicheChoixLangue() : base(Texts.ChooseLanguage)
    {
        var languages = new Column();
        foreach (var language in ModelLangue.ListeLangues) languages.Add(ItemSelectionLangue(language));

        var count = languages.Children.Count;
        Body.Add(new ScrollArea(languages) { CanScroll = count > inView }.OfSize(Theme.ContentWidth, Math.Min(count, inView) * sizeItemLangue));
    }

    public static void AfficherFicheChoixLangue() => Open();

    /// <summary>Closes without the way back to the settings.</summary>
    public static void CloseFicheNOCALLBACK()
    {
        if (isOpened) instance!.OnClose.Clear();
        CloseFiche();
    }

    protected override void Populate() => OnClose.Add(GestionFicheSettings.AfficherFicheSettings);

    private static Element ItemSelectionLangue(ModelLangue langue) => Arrange.Zone(Theme.ContentWidth, sizeItemLangue).With(
        new Button(
            langue.nom ?? "",
            langue.iso2 == ModelJoueur.Langue ? ButtonColor.Gold : ButtonColor.Violet,
            () => CallChoixLangue(langue.iso2 ?? ""),
            width: 720,
            height: 92));

    private static void CallChoixLangue(string iso2)
    {
        CloseFiche();

        // The game starts again in the new language: nothing is to be touched until then.
        if (ControllerChargement.ChangeLangue(iso2, force: false, maj: true)) ScreenLoader.ShowOverlay();
    }
}
