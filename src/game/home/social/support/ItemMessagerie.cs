/*
 * Lays out a letter as a bubble whose height follows its texts, on the right for the player's own
 * and on the left otherwise. GenererItemMessagerie fills the element and, for an unread answer,
 * attaches a Lecture, which counts down the reading time and then reports the letter as read.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Social;

/// <summary>One letter in its bubble. An answer of the support counts as read once it has been shown for long enough to read it.</summary>
public sealed class ItemMessagerie : Element
{
    private const float largeur = 860, marge = 48, air = 28;
    private const float secondesParMot = 0.4f, lectureMax = 5;

    public ItemMessagerie() : base("lettre") => Width = Theme.LargeurPage;

    /// <summary>
    /// Ten words take 4 seconds; from 13 words on, 5.2 and more are cut to 5. The subject is not
    /// counted.
    /// </summary>
    public static float TempsDeLecture(Message lettre) => Math.Min(secondesParMot * (lettre.message ?? "").GetNumberOfWords(), lectureMax);

    public ItemMessagerie GenererItemMessagerie(Message lettre)
    {
        var douce = lettre.moi ? Palette.LectureBleue : Palette.LectureDouce;
        Label[] textes =
        [
            Typo.Brun(lettre.sujet ?? "", Theme.TexteNom).En(douce).AGauche(),
            Typo.Brun(lettre.message ?? "").AGauche(),
            Typo.Doux(Dates.IlYA(lettre.heure_expedition)).En(douce).ADroite(),
        ];
        // Empty texts are left out, so a missing subject leaves no gap.
        var colonne = new Column(8)
            .Avec([.. textes.Where(texte => texte.Text != "").Select(texte => texte.Brut().Paragraphe(largeur - 2 * marge))]);
        colonne.Arrange();
        Height = colonne.Height + 2 * air;
        this.Vider();
        Add(Cadres.Creer(lettre.moi ? "cadres/bulle-moi" : "cadres/bulle-autre", largeur, Height)
            .A(lettre.moi ? Align.Right : Align.Left)
            .Avec(colonne.A(Align.Center, 0, 3)));
        if (lettre is { lu: false, moi: false }) colonne.Add(new Lecture(lettre));
        return this;
    }

    private sealed class Lecture(Message lettre) : Component
    {
        private float reste;

        /// <summary>
        /// The count starts afresh whenever the component is enabled.
        /// </summary>
        protected override void OnEnable() => reste = TempsDeLecture(lettre);

        protected override void OnUpdate()
        {
            reste -= Time.Delta;
            if (reste > 0) return;

            // Disabled before the call, so the next frame does not report the letter again.
            Enabled = false;
            ActionsMessagerie.ValiderLectureMessage(lettre.no_message);
        }
    }
}
