/*
 * Reuses one sheet for each explanation, replacing the title, text and caption.
 */
namespace Pellomar.Game.Home;

/// <summary>An explanation, with a button that closes it.</summary>
public sealed class GestionFicheDialogueLongue : FicheDeDialogue<GestionFicheDialogueLongue>
{
    /// <summary>
    /// CloseFiche is static, so a field initializer may name it; an instance method could not stand
    /// here.
    /// </summary>
    private readonly Bouton bouton = new("", Teinte.Bleu, CloseFiche, 520, 112);

    public GestionFicheDialogueLongue() => Boutons.Add(bouton);

    public static void AfficherFicheDialogue(string titre, string texte, string txtBouton) => Ouvrir(fiche =>
    {
        fiche.bouton.Texte = txtBouton;
        fiche.Ecrire(titre, texte, aGauche: true);
    });
}
