namespace Pellomar.Common;

/// <summary>The kinds of items in a clan's chat. They travel by name.</summary>
public enum TypeDeMessage
{
    simple_texte, a_accepte, demande_a_rejoindre, a_rejoint, est_parti, a_exclu, demande_fruit, resultat_duel, partage_video,
    accepte_duel, a_ete_promu, a_ete_retrograde, a_refuse, demande_duel, commence_duel,
}
