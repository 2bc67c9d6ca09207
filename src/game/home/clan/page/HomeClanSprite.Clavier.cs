/*
 * Follows the keyboard for two fields, the chat's message bar and the form's description. Both
 * send their heights through SuivreLeClavier, which turns pixels into page units and starts Monter
 * with the field's own way of rising. Monter holds the page while the keyboard is up and lets it
 * go after the descent.
 */
namespace Pellomar.Game.Home.Clan;

// The page makes room for the keyboard, and holds still while the player writes.
public sealed partial class HomeClanSprite
{
    private const float montee = 0.125f, descente = 0.065f, patience = 0.15f, auDessusDuClavier = 0.5f * Theme.UniteMonde;
    private const int essais = 5;

    private Routine? clavier;
    private bool KbMoving;

    private void EcouterLesClaviers()
    {
        var description = FormulaireParent.descriptionTexte;
        InputFieldMaison.Redimensionne += PoserLeChat;
        InputFieldMaison.monInputField.OnKeyboardHeightChangedEvent += pixels => SuivreLeClavier(pixels, KBSize);
        InputFieldMaison.monInputField.OnKeyboardClosedEvent += () => KbMoving = false;
        description.Saisie.OnKeyboardHeightChangedEvent += pixels =>
            SuivreLeClavier(pixels, hauteur => LeverLeFormulaire(description, hauteur));
        description.Saisie.OnKeyboardClosedEvent += InputFieldMaison.AnnulMessage;
    }

    private void SuivreLeClavier(int pixels, Action<float> lever)
    {
        if (!Running) return;

        // The latest height replaces the one being followed.
        clavier?.Stop();
        clavier = Run(Monter(pixels * MenuViewSprite.GetCanvasScale() * Theme.Unite, lever));
    }

    private IEnumerator<Wait> Monter(float hauteur, Action<float> lever)
    {
        if (hauteur > 0) RetenirLaPage();
        // Waits 0.75 s at most: a routine stopped halfway leaves KbMoving set, and the next must
        // not wait on it for ever.
        for (var essai = 0; KbMoving && essai < essais; essai++) yield return Wait.For(patience);

        KbMoving = true;
        lever(hauteur);
        yield return Wait.For(hauteur > 0 ? montee : descente);

        KbMoving = false;
        if (hauteur <= 0) LibererLaPage();
    }

    // Lifts the bar and the chat above the keyboard, which covers the navigation first.
    private void KBSize(float clavier)
    {
        InputFieldMaison.KillTweens();
        InputFieldMaison.MoveYTo(Math.Max(0, clavier - Zone.OffsetMin.Y), montee).OnStep(PoserLeChat);
    }

    private void LeverLeFormulaire(Element champ, float clavier)
    {
        // Taking off the layer's present lift gives the field's height at rest, so a second event
        // during a rise does not count it twice.
        var basDuChamp = Contenu.ToLocal(champ.Centre).Y - champ.Height / 2 - Contenu.Rect.Top - (surLeBois.Y + hauteurOnglets / 2);
        var manque = clavier > 0 ? Math.Max(0, clavier + auDessusDuClavier - basDuChamp) : 0;
        surLeBois.KillTweens();
        surLeBois.MoveYTo(manque - hauteurOnglets / 2, montee);
    }
}
