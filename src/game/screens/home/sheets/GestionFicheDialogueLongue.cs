namespace Pellomar.Game.Home;

/// <summary>An explanation, with a button that closes it.</summary>
public sealed class GestionFicheDialogueLongue : DialogSheet<GestionFicheDialogueLongue>
{
    private readonly Button bouton = new("", ButtonColor.Blue, CloseFiche, 520, 112);

    public GestionFicheDialogueLongue() => Buttons.Add(bouton);

    public static void AfficherFicheDialogue(string titre, string texte, string txtBouton) => Open(sheet =>
    {
        sheet.bouton.Text = txtBouton;
        sheet.Write(titre, texte, onLeft: true);
    });
}
