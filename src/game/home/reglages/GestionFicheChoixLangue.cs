using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home;

/// <summary>The languages that the server offers. However it closes, the settings come back.</summary>
public sealed class GestionFicheChoixLangue : Fiche<GestionFicheChoixLangue>
{
    private const float sizeItemLangue = 0.6f * Theme.UniteMonde;
    private const int enVue = 8;

    public GestionFicheChoixLangue() : base(Textes.ChoisirLaLangue)
    {
        var langues = new Column();
        foreach (var langue in ModelLangue.ListeLangues) langues.Add(ItemSelectionLangue(langue));

        var nombre = langues.Children.Count;
        Corps.Add(new Defilement(langues) { Libre = nombre > enVue }.De(Theme.LargeurContenu, Math.Min(nombre, enVue) * sizeItemLangue));
    }

    public static void AfficherFicheChoixLangue() => Ouvrir();

    /// <summary>Closes without the way back to the settings.</summary>
    public static void CloseFicheNOCALLBACK()
    {
        if (isOpened) instance!.OnClose.Clear();
        CloseFiche();
    }

    protected override void Remplir() => OnClose.Add(GestionFicheSettings.AfficherFicheSettings);

    private static Element ItemSelectionLangue(ModelLangue langue) => Disposition.Zone(Theme.LargeurContenu, sizeItemLangue).Avec(
        new Bouton(
            langue.nom ?? "",
            langue.iso2 == ModelJoueur.Langue ? Teinte.Or : Teinte.Violet,
            () => CallChoixLangue(langue.iso2 ?? ""),
            largeur: 720,
            hauteur: 92));

    private static void CallChoixLangue(string iso2)
    {
        CloseFiche();

        // The game starts again in the new language: nothing is to be touched until then.
        if (ControllerChargement.ChangeLangue(iso2, force: false, maj: true)) ScreenLoader.ShowOverlay();
    }
}
