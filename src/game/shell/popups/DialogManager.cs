using Pellomar.Game.Audio;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Shell;

/// <summary>Draws the dialogue of <see cref="NativeDialogs"/>, above all else, and takes its answer whatever else is locked.</summary>
public sealed class DialogManager : Component<Canvas>
{
    private Dialogue? montre;
    private SceneObject? ecran;

    public static Canvas Creer(int order) => Ecrans.Creer("dialogues", order, new DialogManager());

    // Late: the key that brings up a question does not answer it too.
    protected override void OnLateUpdate()
    {
        if (montre is not null && montre == NativeDialogs.Affiche && Input.IsPressed(Key.Back)) NativeDialogs.Repondre(montre.Non is null);
        if (montre == NativeDialogs.Affiche) return;

        ecran?.Destroy();
        ecran = null;
        montre = NativeDialogs.Affiche;
        if (montre is null) return;

        // Otherwise the text field behind it would go on taking keys, Escape included.
        CustomInput.Reinit();
        Owner.Add(ecran = Dessiner(montre));
        MyClickRaycaster.Bloquer(ecran);
    }

    private Element Dessiner(Dialogue dialogue)
    {
        var oui = Boutons.Creer(dialogue.Oui, () => NativeDialogs.Repondre(true));
        Image[] boutons = dialogue.Non is { } non
            ? [Boutons.Creer(non, () => NativeDialogs.Repondre(false), "ui/bouton-rouge", son: _IDSon.BoutonNegatif), oui]
            : [oui];
        var panneau = new Panneau(dialogue.Titre, dialogue.Texte, boutons);
        panneau.Ouvrir(panneau.EchelleDans(Owner.Size)).Unscaled();
        return new Element("dialogue") { new Image { Tint = Palette.Voile }.FillParent(), panneau }.FillParent();
    }
}
