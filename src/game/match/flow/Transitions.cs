namespace Pellomar.Game;

public static class GestionnaireEmotes
{
    public static void CallEmote(bool joueur, int emote) { }
}

public static class TutoPopUp
{
    public static void sCallPopUpTP() { }
}
