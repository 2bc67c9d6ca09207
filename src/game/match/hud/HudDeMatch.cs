using Pellomar.Game.Match.Flow;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>Builds what surrounds the battlefield: names, clock and stars above, the hand and its nectar below.</summary>
public static partial class HudDeMatch
{
    /// <summary>On tall screens the field stands higher, and the hand with it.</summary>
    private static float Plus => M3Camera.PlateauBas - M3Camera.PlateauBasYMin + RepositionnementCote.paddBas;

    private static float Haut => 104 + RepositionnementCote.MargeHaut;
    private static float Bas => 318 + Plus;
    private static float YNectar => 46 + Plus * 0.45f;
    private static float YCartes => 186 + Plus * 0.75f;

    private static readonly TextStyle mauve = TextStyle.Title with { Color = Palette.Lavande };

    public static SceneObject Creer()
    {
        var visee = new ViseeDeDepot().FillParent(0, Bas, 0, Haut);
        var lueurCout = new Image("ui/nectar-barre", "cout") { Fill = Fill.Sliced, Tint = Palette.OrPale, Alpha = 0.6f, TakesInput = false };
        var nectar = JaugeElixir.Creer(PartieController.JaugeJ1, 610, 48);
        nectar.Add(lueurCout.FillParent(7, 7, 7, 7));
        nectar.Anchors = Align.Bottom;
        nectar.Position = new(34, YNectar);

        var message = new Label("", 50, "message") { Anchors = Align.Top, Position = new(0, -Haut - 285), Width = 490 };
        var ciel = new Element("ciel").FillParent();
        var alerte = new Image("ui/alerte") { Fill = Fill.Sliced, TakesInput = false }.FillParent(0, Bas, 0, Haut);
        var espion = new PanneauEspion { Anchors = Align.Top, Position = new(0, -Haut - 100) };
        var (main, joueur) = Main(visee, lueurCout);
        var (moi, adversaire) = (Joueur(moi: true), Joueur(moi: false));
        var vue = new PartieView
        {
            Main = joueur,
            Ciel = ciel,
            EtoilesJ1 = moi.Get<EtoilesGagnees>()!,
            EtoilesJ2 = adversaire.Get<EtoilesGagnees>()!,
            ResultatJ1 = Banniere(moi: true),
            ResultatJ2 = Banniere(moi: false),
        };
        return RepositionnementCote.Encadrer("HUD", order: 100, new("cadre")
        {
            visee,
            alerte,
            Adversaire(espion),
            PanneauHaut(moi, adversaire, alerte),
            PanneauBas(),
            Champis(),
            nectar,
            main,
            new Element("bannieres") { vue.ResultatJ1.Owner, vue.ResultatJ2.Owner }.FillParent(),
            ciel,
            message,
            new Element("emotes") { new GestionEmotes(new(-334, Bas + 36)) }.FillParent(),
            espion,
            new MessageCentral { Texte = message },
            vue,
        });
    }
}
