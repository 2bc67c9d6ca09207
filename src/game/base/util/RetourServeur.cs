namespace Pellomar.Game.Util;

/// <summary>How an exchange with the server ended; it decides what the player is told.</summary>
public enum RetourServeur
{
    SUCCESS,
    NO_XML_ID,
    ACTION_NON_VALIDE,
    JSON_DATA_ERROR,
    WRONG_XML,
    DECO,
    MULTI_NAVIGATEUR,
    WRONG_VERSION,
    JEU_FERME,
    ERREUR,
    SESSION_LOST,
    IDJ_FAIL,
    PASS_FAIL,
    NO_INTERNET,
    JOUEUR_SUSPENDU,
    GAME_SERVER_ERROR,
}
