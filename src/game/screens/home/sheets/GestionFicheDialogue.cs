using Pellomar.Game.Ui;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home;

/// <summary>A message with one coloured button. Shown again while it is open, it takes the new words and answers.</summary>
public sealed class GestionFicheDialogue : DialogSheet<GestionFicheDialogue>
{
    public enum colorBouton { rouge, vert, bleu, jaune }

    private readonly Button button = new("", ButtonColor.Green, width: 520, height: 112);
    private Action<bool>? OnBoutonClickedOuPas;
    private Action? ActionClose;

    public GestionFicheDialogue() => Buttons.Add(button);

    /// <summary>A question that is answered once: true by the button, which closes the sheet, false by any other way out.</summary>
    /// <param name="AutoSaut">The text breaks into lines by itself.</param>
    /// <param name="NoReactive">Clicks are blocked once the sheet has gone, until the caller allows them again.</param>
    public static void AfficherFicheDialogue(
        string titre, string texte, string txtBouton, Action<bool>? actionBoutonOuClose, colorBouton monbouton,
        bool AutoSaut = true, bool NoReactive = false) => Open(sheet =>
    {
        sheet.ApplyLook(txtBouton, monbouton, sheet.BoutonClicked);
        sheet.Write(titre, texte, AutoSaut);
        sheet.OnBoutonClickedOuPas = actionBoutonOuClose;
        sheet.ActionClose = null;
        sheet.NoReactive = NoReactive;
    });

    /// <summary>The button only acts: closing is the caller's affair.</summary>
    /// <param name="actionClose">Follows every closing but <see cref="CloseFicheSansAfter"/>.</param>
    public static void AfficherFicheDialogue(
        string titre, string texte, string txtBouton, Action? actionBouton, Action? actionClose, colorBouton monbouton) => Open(sheet =>
    {
        sheet.ApplyLook(txtBouton, monbouton, actionBouton);
        sheet.Write(titre, texte);
        sheet.ActionClose = actionClose;
        sheet.NoReactive = false;
    });

    public static void CloseFicheSansAfter()
    {
        if (instance is not { opened: true } sheet) return;

        sheet.ActionClose = null;
        sheet.Close();
    }

    public static void DoReactive() => instance?.NoReactive = false;

    protected override void OnShown()
    {
        if (NoReactive) MyClickRaycaster.Enabled = true;
    }

    protected override void OnClosing() => Reply(false);

    protected override void OnHalfClosed() => ActionClose?.Invoke();

    protected override void OnHidden()
    {
        if (NoReactive) MyClickRaycaster.Enabled = false;
    }

    private void ApplyLook(string caption, colorBouton color, Action? onClick)
    {
        button.Color = color switch
        {
            colorBouton.rouge => ButtonColor.Red,
            colorBouton.vert => ButtonColor.Green,
            colorBouton.bleu => ButtonColor.Blue,
            colorBouton.jaune => ButtonColor.Gold,
            _ => throw new ArgumentOutOfRangeException(nameof(color)),
        };
        button.Text = caption;
        button.Click.OnClick = onClick;
    }

    private void BoutonClicked()
    {
        Reply(true);
        Close();
    }

    private void Reply(bool yes)
    {
        Completion.Take(ref OnBoutonClickedOuPas)?.Invoke(yes);
    }
}
