/*
 * Reuses one sheet whose two buttons are built once: each showing overwrites their captions and
 * answers, and a click runs the chosen answer, then closes the sheet.
 */
namespace Pellomar.Game.Home;

/// <summary>A question with two answers. Closed in another way, it gives neither.</summary>
public sealed class GestionFicheDialogueDoubleChoix : FicheDeDialogue<GestionFicheDialogueDoubleChoix>
{
    private readonly Bouton BoutonOui, BoutonNon;
    private Action? TodoOui, TodoNon;

    public GestionFicheDialogueDoubleChoix()
    {
        // The lambda reads the field at the click, not here, where it is still null, so new
        // answers need no new button.
        BoutonOui = new("", Teinte.Vert, () => Repondre(TodoOui), 400, 112);
        BoutonNon = new("", Teinte.Bleu, () => Repondre(TodoNon), 400, 112);
        Boutons.Avec(BoutonNon, BoutonOui);
    }

    public static void AfficherFicheDialogue(
        string titre, string texte, string txtBoutonOui, string txtBoutonNon, Action? oui, Action? non) =>
        Ouvrir(fiche =>
        {
            fiche.TodoOui = oui;
            fiche.TodoNon = non;
            fiche.BoutonOui.Texte = txtBoutonOui;
            fiche.BoutonNon.Texte = txtBoutonNon;
            fiche.Ecrire(titre, texte);
        });

    private void Repondre(Action? reponse)
    {
        // A null answer only closes the sheet.
        reponse?.Invoke();
        Fermer();
    }
}
