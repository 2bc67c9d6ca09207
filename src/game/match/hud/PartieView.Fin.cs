using Pellomar.Game.Match.Flow;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

// After the last blow: the score comes down and takes the place of the hand, and a button leads on.
public sealed partial class PartieView
{
    /// <summary>By how much the score rises over the middle of the panel, and the button lies under it.</summary>
    private const float EcartDeFin = 68;

    public required Score TopHud { get; init; }
    public required Clickable BoutonContinue { get; init; }

    /// <summary>What goes at the last blow: the mushrooms, or the controls of a replay; and the word on how to leave.</summary>
    public required IReadOnlyList<Element> Declencheurs { get; init; }

    /// <summary>What makes room for the score: the cards and their nectar.</summary>
    public required IReadOnlyList<Element> Commandes { get; init; }

    private float MilieuDuPanneau => (RepositionnementCote.HauteurBas + RepositionnementCote.paddBas - Ciel.Height) / 2;

    public static void HideSlotsFinPartie()
    {
        if (Instance is not { } vue) return;

        vue.EncartChampis.Espion.FadeOutSpy();
        foreach (var bouton in vue.Declencheurs)
        {
            bouton.KillTweens();
            bouton.IsOutOfReach = true;
            bouton.Rentrer(0.25f);
        }
    }

    public static void DoEffetTopHUD()
    {
        if (Instance is not { TopHud: var score } vue) return;

        foreach (var commande in vue.Commandes)
        {
            commande.KillTweens();
            commande.FadeAllTo(0, 0.25f).After(0.2f).Then(() => commande.Active = false);
        }

        score.Montrer(PartieController.StarP1, PartieController.StarP2);
        score.Y = vue.Ciel.Height / 2 - RepositionnementCote.MargeHaut - RepositionnementCote.HauteurTitre / 2;
        score.Scale = new(1 / 3f);
        score.ScaleTo(1, 0.65f, Ease.OutBack);
        score.MoveYTo(vue.MilieuDuPanneau, 0.65f, Ease.OutCubic);
    }

    /// <summary>The score stays until the shutters come: the panel is never seen empty.</summary>
    public static void DoHideEffetTop()
    {
        Instance?.TopHud.ScaleTo(0, 0.32f, Ease.InBack).After(2.2f);
        Instance?.TopHud.FadeAllTo(0, 0.22f).After(2.3f);
    }

    public static void DoShowContinue()
    {
        if (Instance is not { BoutonContinue: var bouton } vue) return;

        vue.EncartChampis.ToutMontrer();
        vue.TopHud.MoveYTo(vue.MilieuDuPanneau + EcartDeFin, 0.285f, Ease.InOutQuad).After(2.5f);
        bouton.Owner.Y = vue.MilieuDuPanneau - EcartDeFin - 8;
        bouton.Owner.Jaillir(duree: 0.285f).After(2.7f).Then(() =>
        {
            bouton.clickable = true;
            bouton.vibre = true;
        });
    }

    public static void DoHideContinue()
    {
        if (Instance?.BoutonContinue is not { } bouton) return;

        bouton.vibre = false;
        bouton.clickable = false;
        bouton.Owner.KillTweens();
        bouton.Owner.Rentrer(0.585f);
    }
}
