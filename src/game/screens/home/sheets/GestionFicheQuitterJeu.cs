using Pellomar.Game.Models;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Home;

/// <summary>Asks before the game ends.</summary>
public sealed class GestionFicheQuitterJeu : Sheet<GestionFicheQuitterJeu>
{
    public GestionFicheQuitterJeu() : base(Textes.QuitQuestion) => Body.With(
        Icones.Creer("emotes/bleue-pleure", 240),
        new Row(Theme.BigGap)
        {
            new Bouton(Textes.No, ButtonColor.Bleu, CloseFiche, 400, 112),
            new Bouton(Textes.Yes, ButtonColor.Rouge, GameController.QuitKalvoria, 400, 112),
        });

    public static void AfficherFicheValiderQuitter() => Open();
}
