/*
 * Keeps the panel on screen in step with NativeDialogs.Affiche. Each late update compares it with
 * the dialogue drawn last and, when they differ, destroys the old panel and draws the new one. The
 * buttons and the back key answer through NativeDialogs.Repondre, and the panel goes once Affiche
 * has changed.
 */
using Pellomar.Engine;
using SkiaSharp;

namespace Pellomar.Game;

/// <summary>Draws the dialogue of <see cref="NativeDialogs"/>, above all else, and takes its answer whatever else is locked.</summary>
public sealed class EcranDialogue : Component
{
    private static readonly TextStyle creme = TextStyle.Plain with { Color = new(0xfffff0d2) };

    private Dialogue? montre;
    private SceneObject? panneau;

    public static Canvas Creer(int order) => new("dialogues", order) { Match = 0, Contents = { new EcranDialogue() } };

    // Late: the key that brings up a question does not answer it too.
    protected override void OnLateUpdate()
    {
        // Back means no, so it is ignored when the dialogue has no such button. The dialogue must
        // also have been drawn in an earlier pass, which keeps the key press that opened it from
        // answering it.
        if (montre is { Non: not null } && montre == NativeDialogs.Affiche && Input.IsPressed(Key.Back)) NativeDialogs.Repondre(false);
        if (montre == NativeDialogs.Affiche) return;

        panneau?.Destroy();
        panneau = null;
        montre = NativeDialogs.Affiche;
        // Null means that no dialogue is open, and the old panel is already gone.
        if (montre is not null) Owner.Add(panneau = Dessiner(montre));
    }

    private static Element Dessiner(Dialogue dialogue)
    {
        var boutons = new Row(28) { Anchors = Align.Bottom, Pivot = Align.Bottom, Position = new(0, 44) };
        if (dialogue.Non is { } non) boutons.Add(Boutons.Creer(non, () => NativeDialogs.Repondre(false), "ui/bouton-rouge"));
        boutons.Add(Boutons.Creer(dialogue.Oui, () => NativeDialogs.Repondre(true)));

        // A short question needs no title over it.
        var haut = dialogue.Titre == "" ? 50 : 118;
        var texte = new Label(dialogue.Texte, 32) { Width = 500, Anchors = Align.Top, Pivot = Align.Top, Position = new(0, -haut), Font = Fonts.Body, Style = creme };
        // The height follows the text: 80 of text gives 50 + 80 + 190 = 320 without a title, and
        // 118 + 80 + 190 = 388 with one.
        var cadre = new Image("ui/panneau")
        {
            Fill = Fill.Sliced,
            Size = new(620, haut + texte.TextHeight + 190),
            Scale = new(0.6f),
            Contents =
            {
                new Label(dialogue.Titre, 46) { Width = 520, MinFontSize = 20, Anchors = Align.Top, Position = new(0, -66) },
                texte,
                boutons,
            },
        };
        cadre.ScaleTo(1, 0.28f, Ease.OutBack).Unscaled();
        return new Element("dialogue") { new Image { Tint = new SKColor(0xb0140a26) }.FillParent(), cadre }.FillParent();
    }
}
