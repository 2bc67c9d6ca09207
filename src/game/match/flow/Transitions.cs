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

public static class LancementPartieClient
{
    /// <summary>When the match on its way was launched; 0 when there is none.</summary>
    public static int PartieEnCours { get; private set; }
    public static int DureePartieTuto => 300;
    public static void FinPartieEntrainement() { }
    public static void PartieTerminee(int status, string recompenses) { }
}
