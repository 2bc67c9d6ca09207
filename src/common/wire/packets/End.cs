namespace Pellomar.Common;

/// <summary>The stars of the host, and of the guest.</summary>
public sealed class GameServer_Score : ActionHistorique
{
    public int ScoreJ1;
    public int ScoreJ2;

    public override CustomOpCodes OpCode => CustomOpCodes.GameServerAction_Score;

    protected override void Transfer(PacketCodec codec)
    {
        codec.Single(ref TempsEcoule);
        codec.Int16(ref ScoreJ1);
        codec.Int16(ref ScoreJ2);
    }
}

/// <summary>The fight is over.</summary>
public sealed class GameServer_FinPartie : ActionHistorique
{
    /// <summary>1 when the host has won, -1 when the guest has, else 0.</summary>
    public int Etat;

    /// <summary>The host's stars.</summary>
    public int EtoileJ1;
    public int EtoileJ2;

    public override CustomOpCodes OpCode => CustomOpCodes.GameServerAction_EndGame;

    protected override void Transfer(PacketCodec codec)
    {
        codec.Single(ref TempsEcoule);
        codec.Int16(ref Etat);
        codec.Int16(ref EtoileJ1);
        codec.Int16(ref EtoileJ2);
    }
}

/// <summary>The last message of a match: its rewards.</summary>
public sealed class GameServer_FinPartieResultat : ActionHistorique
{
    /// <summary>The rewards, as JSON.</summary>
    public string resultat = "";

    public override CustomOpCodes OpCode => CustomOpCodes.GameServerAction_EndGameResults;

    protected override void Transfer(PacketCodec codec)
    {
        codec.Single(ref TempsEcoule);
        codec.String(ref resultat);
    }
}
