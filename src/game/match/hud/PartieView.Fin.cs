using Pellomar.Game.Match.Flow;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

// After the last blow: the hand leaves, the score comes forward, and a button leads on.
public sealed partial class PartieView
{
    /// <summary>Takes the place of the clock at the end.</summary>
    public required Score TopHud { get; init; }
    public required Clickable BoutonContinue { get; init; }

    /// <summary>What is of no use any more: cards, nectar, mushrooms, the controls of a replay.</summary>
    public required IReadOnlyList<Element> Commandes { get; init; }

    public static void HideSlotsFinPartie()
    {
        foreach (var commande in Instance?.Commandes ?? [])
        {
            commande.KillTweens();
            commande.IsOutOfReach = true;
            commande.FadeAllTo(0, 0.25f).Then(() => commande.Active = false);
        }
    }

    public static void DoEffetTopHUD()
    {
        if (Instance is not { TopHud: var score } vue) return;

        score.Montrer(PartieController.StarP1, PartieController.StarP2);
        score.Y = vue.Ciel.Height / 2 - RepositionnementCote.MargeHaut - RepositionnementCote.HauteurTitre / 2;
        score.Scale = new(1 / 3f);
        score.ScaleTo(1, 0.65f, Ease.OutBack);
        score.MoveYTo(70, 0.65f, Ease.OutCubic);
    }

    public static void DoHideEffetTop()
    {
        Instance?.TopHud.ScaleTo(0, 0.32f, Ease.InBack).After(0.6f);
        Instance?.TopHud.FadeAllTo(0, 0.22f).After(0.7f);
    }

    public static void DoShowContinue()
    {
        if (Instance is not { BoutonContinue: var bouton } vue) return;

        vue.EncartChampis.ToutMontrer();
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
