/*
 * Follows a power of the opponent and shows it as a small tab that takes no taps. Creer puts the
 * component next to its pictures, and OnUpdate passes to GestionChampis until the match stops.
 * There a new state goes through Changer, which sets label, glow and sound, before the pulse and
 * the countdown are worked out.
 */
using System.Globalization;
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using static Pellomar.Game.Match.Flow.Abs_Pouvoir;

namespace Pellomar.Game.Match.Hud;

/// <summary>A mushroom of the opponent: ready, at work, or growing again, with the seconds left. Heard even while hidden.</summary>
public sealed class OngletChampi(Abs_Pouvoir sort) : Component
{
    private const float taille = 50;

    private readonly Image lueur = new("effets/halo", "lueur") { Size = new(taille * 2.2f), Tint = Palette.Citron, Y = 7 };
    private readonly Image pousse = new("ui/bouton-champi", "pousse") { Size = new(taille), FillFrom = FillFrom.Bottom };
    private readonly Image icone = new(HelperImagesChampis.GetSpriteCarteChampi(sort.getPouvoirNumCarte), "champi")
    {
        Size = new(taille * 0.72f),
        KeepsShape = true,
        Y = 2,
    };
    private readonly Label texte = HudDeMatch.Ligne("", 18, largeur: 62);
    /// <summary>
    /// While this is State.None an update is let through even after the match has stopped, so the
    /// tab can still take its first state.
    /// </summary>
    private State oldState;
    private int secondes = -1;

    public static Element Creer(SlotSpell slot)
    {
        var onglet = new OngletChampi(slot.monSpell!);
        onglet.texte.Y = -21;
        var fond = new Image("ui/bouton-champi-attente") { Size = new(taille), Y = 7, Contents = { onglet.pousse, onglet.icone } };
        return new("info") { onglet.lueur, fond, onglet.texte, onglet };
    }

    protected override void OnUpdate()
    {
        // After the match it stays as it was.
        if (oldState == State.None || !PartieController.Stop) GestionChampis();
    }

    private void GestionChampis()
    {
        if (oldState != sort._Now) Changer(sort._Now);

        // Outside Using the pulse is 0, which brings both scales back to 1 without a reset in
        // Changer.
        var battement = oldState == State.Using ? MathF.Abs(MathF.Sin(Time.Now * 7)) : 0;
        icone.Scale = new(1 + 0.075f * battement);
        texte.Scale = new(1 + 0.105f * battement);
        if (oldState != State.Waiting) return;

        // Grows from the bottom as the wait passes: 5 seconds left of 20 fill three quarters.
        pousse.FillAmount = 1 - sort.Reste / sort.ReloadTime;
        if (secondes == (int)sort.Reste) return;

        // Cut off, not rounded up as in BoutonChampi: 4.9 seconds read 4, and the last second
        // reads 0.
        secondes = (int)sort.Reste;
        texte.Text = secondes.ToString(CultureInfo.InvariantCulture);
    }

    private void Changer(State etat)
    {
        oldState = etat;
        // Makes the countdown replace the ready text set below as soon as Waiting begins, within
        // the same update.
        secondes = -1;
        pousse.FillAmount = 1;
        icone.Look.Grey = etat == State.Waiting ? 1 : 0;
        lueur.Active = etat == State.Using;
        texte.Text = etat == State.Using ? Textes.SortActif : Textes.SortPret;
        texte.Style = etat == State.Using ? BoutonChampi.Actif : TextStyle.Title;
        if (etat == State.Using) SoundManager.CallSound(_IDSon.UtilisationChampisAdversaire, 0.425f);
    }
}
