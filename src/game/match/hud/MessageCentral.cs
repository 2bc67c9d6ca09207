/*
 * Watches the match state on each update and shows its turning points in one shared label. Nouveau
 * turns a lasting flag into a single announcement, ShowTimerBeforeEnd does the same for each whole
 * second, and both end in AffMessage. As there is only one label, the latest call replaces the
 * text before it.
 */
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>Short words between the floors: the last minute, sudden death, the last ten seconds.</summary>
public sealed class MessageCentral : Component
{
    private const string annonce = "BubCyrilic_Prolongation";

    private int secondeVue = -1;
    private bool derniereMinute;
    private bool mortSubite;
    private bool champis;

    public required Label Texte { get; init; }

    public void AffMessage(string message, float duree, string style, float taille, float alpha)
    {
        // Ends the previous message's animation, whose last step would otherwise hide the new
        // text.
        Texte.KillTweens();
        Texte.Text = message;
        Texte.Y = ((Element)Texte.Parent!).Devant(new(0, SurLeTerrain.Milieu - 0.5f)).Y;
        Texte.Style = TextStyle.Named(style) ?? TextStyle.Title;
        Texte.Alpha = 0;
        Texte.Jaillir(taille, 0.27f);
        Texte.FadeTo(alpha, 0.17f);
        // A countdown number lasts 0.27 + 0.45 + 0.2 = 0.92 seconds, so it is gone before the next
        // one.
        Texte.ScaleTo(0, 0.2f, Ease.InBack).After(0.27f + duree).Then(() => Texte.Active = false);
    }

    protected override void OnStart() => Texte.Active = false;

    protected override void OnUpdate()
    {
        if (PartieController.Stop) return;

        if (Nouveau(ref derniereMinute, PartieController.TimeSoonOver)) AffMessage(Textes.DerniereMinute, 2.25f, annonce, 1.35f, 1);
        if (Nouveau(ref mortSubite, PartieController.MortSubiteDone)) AffMessage(Textes.MortSubite, 2.5f, annonce, 1.5f, 1);
        if (Nouveau(ref champis, PartieController.etatencart)) AffMessage(Textes.HeureDesChampis, 2.5f, annonce, 1.5f, 1);
        ShowTimerBeforeEnd((int)PartieController.TempsRestant);
    }

    /// <summary>The nearer the end, the larger and the stronger.</summary>
    private void ShowTimerBeforeEnd(int seconde)
    {
        if (seconde == secondeVue) return;

        secondeVue = seconde;
        if (seconde is < 1 or > 10) return;

        // Halved in whole numbers, so 10 gives style 5, 9 gives 4, and 3, 2 and 1 all give 1; the
        // Max keeps 1 from giving 0.
        var style = $"BubCyrilic_{Math.Max(1, seconde / 2)}";
        AffMessage($"{seconde}", duree: 0.45f, style, taille: 2.478f - 0.06f * seconde, alpha: 0.5f + 0.085f * (10 - seconde));
    }

    private static bool Nouveau(ref bool vu, bool vrai)
    {
        var nouveau = vrai && !vu;
        // Follows the flag down as well, so a flag that falls and rises again is announced again.
        vu = vrai;
        return nouveau;
    }
}
