using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Social;

/// <summary>The sheets about people: profiles, rankings, friends, mail, past matches.</summary>
public sealed class SalleSocial : Salle
{
    public override void Brancher()
    {
        Liens.AfficherFicheCreerPseudo = GestionFicheChangementPseudo.AfficherFicheCreerPseudo;
        Liens.AfficherFicheChangementPseudo = GestionFicheChangementPseudo.AfficherFicheChangementPseudo;
        Liens.FichePseudoOuverte = static () => GestionFicheChangementPseudo.isOpened;
    }
}
