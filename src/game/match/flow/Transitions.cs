namespace Pellomar.Game;

/// <summary>The shutters between home and match.</summary>
public static class GestionTransition
{
    public static void LancementCombat(bool rapide) { }
    public static void LancementFinDePartie(int etat) { }
}

public static class AffichageResultat
{
    public static void AfficheResultat(bool joueur) { }
}

public static class GestionnaireEmotes
{
    public static void CallEmote(bool joueur, int emote) { }
}

public static class TutoPopUp
{
    public static void sCallPopUpTP() { }
}
