/*
 * Hands a side and an emote number straight on to Emoji_gestion; keeps no state.
 */
namespace Pellomar.Game;

/// <summary>Shows what either side sends.</summary>
public static class GestionnaireEmotes
{
    public static void CallEmote(bool joueur, int emote) => Emoji_gestion.AppelEmote(joueur, emote);
}

public static class TutoPopUp
{
    public static void sCallPopUpTP() { }
}
