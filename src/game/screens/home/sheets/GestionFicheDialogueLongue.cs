/*
 * Reuses one sheet for all explanations: each opening writes a new caption and left-aligned text
 * in the smaller body size, while the button's action stays CloseFiche.
 */
namespace Pellomar.Game.Home;

/// <summary>An explanation, with a button that closes it.</summary>
public sealed class GestionFicheDialogueLongue : DialogSheet<GestionFicheDialogueLongue>
{
    private readonly Button button = new("", ButtonColor.Blue, CloseFiche, 520, 112);

    public GestionFicheDialogueLongue() => Buttons.Add(button);

    public static void AfficherFicheDialogue(string titre, string texte, string txtBouton) => Open(sheet =>
    {
        sheet.button.Text = txtBouton;
        sheet.Write(titre, texte, onLeft: true);
    });
}
