/*
 * Plugs the deck into the home: it registers the page's factory, lists the images and reset
 * actions, and links the deck to level and card events.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Deck;

public sealed class SalleDeck : Salle
{
    public override (EtapeReset Etape, Action Faire)[] Reset => [(EtapeReset.CardUpgrade, FicheInfosFruit.CancelUpgrade)];

    public override Action[] Oubli => [CarteDeck.ResetStatic];

    public override IEnumerable<string> Images => ["fonds/amelioration", .. Pictures.In("fruits"), .. Pictures.In("champis")];

    public override void Enregistrer() => PagesDeLAccueil.Inscrire(AbsPageHomeSprite.Deck, () => new HomeDeckSprite());

    public override void Brancher()
    {
        ModelJoueur.NiveauRetenu += HomeHeader.BloqueBarreXPUpgrade;
        // A lambda, so HasInfos is read at each call, not once here.
        Liens.FicheDeCarteOuverte = () => FicheInfosFruit.HasInfos;
    }
}
