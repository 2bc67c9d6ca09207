using Pellomar.Game.Models;

namespace Pellomar.Game.Home;

/// <summary>The ways into a match, under the player's arena: the middle page while no room has brought another.</summary>
internal sealed class PageDeJeu : AbsPageHomeSprite, IPageCombat
{
    private readonly Image arene = Icones.Creer("arenes/01", 780);
    private readonly Etiquette nom = Etiquette.Bois("");

    public PageDeJeu() : base(Combat)
    {
        BoutonPlay = new Bouton(Textes.Jouer, Teinte.Or, Jouer, 620, 208);
        Zone.Avec(
            arene.A(Align.Center, 0, 210).Flotter(),
            nom.A(Align.Center, 0, -150),
            BoutonPlay.A(Align.Center, 0, -330),
            new Bouton(Textes.MatchDEntrainement, Teinte.Bleu, ControllerMenuSprite.LaunchJeuOffline, 460) { Icone = "icones/entrainement" }
                .A(Align.Center, 0, -510));
    }

    public Element BoutonPlay { get; }

    public override void UpdatePage(bool changed)
    {
        var numero = Math.Clamp(ModelJoueur.arene, 1, ModelTexte.NOMS_ARENE.Length - 1);
        arene.Source = $"arenes/{numero:00}";
        nom.Texte = ModelTexte.GetTexte(ModelTexte.NOMS_ARENE[numero]);
    }

    void IPageCombat.DoValidePaiementWaiting() { }

    // Without the checks: this page has no pot to open first.
    private static void Jouer()
    {
        ControllerMenuSprite.vue?.StopDoigtTutoBoutonPlay = true;
        ControllerMenuSprite.ForceLaunchJeu();
    }
}
