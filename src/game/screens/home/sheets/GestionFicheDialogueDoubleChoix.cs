/*
 * Keeps both answers in fields that each opening overwrites, so that one sheet and its two buttons
 * serve every question in turn.
 */
namespace Pellomar.Game.Home;

/// <summary>A question with two answers. Closed in another way, it gives neither.</summary>
public sealed class GestionFicheDialogueDoubleChoix : DialogSheet<GestionFicheDialogueDoubleChoix>
{
    private readonly Button BoutonOui, BoutonNon;
    private Action? TodoOui, TodoNon;

    public GestionFicheDialogueDoubleChoix()
    {
        BoutonOui = new("", ButtonColor.Green, () => Reply(TodoOui), 400, 112);
        BoutonNon = new("", ButtonColor.Blue, () => Reply(TodoNon), 400, 112);
        Buttons.With(BoutonNon, BoutonOui);
    }

    public static void AfficherFicheDialogue(
        string titre, string texte, string txtBoutonOui, string txtBoutonNon, Action? oui, Action? non) =>
        Open(sheet =>
        {
            sheet.TodoOui = oui;
            sheet.TodoNon = non;
            sheet.BoutonOui.Text = txtBoutonOui;
            sheet.BoutonNon.Text = txtBoutonNon;
            sheet.Write(titre, texte);
        });

    private void Reply(Action? reply)
    {
        reply?.Invoke();
        Close();
    }
}
