namespace Pellomar.Common;

/// <summary>The stars of the host, and of the guest.</summary>
public sealed class GameServer_Score : ActionHistorique
{
    public int ScoreJ1;
    public int ScoreJ2;

    public override CustomOpCodes OpCode => CustomOpCodes.GameServerAction_Score;

    public override void ToBinaryWriter(EndianBinaryWriter writer)
    {
        writer.Write((float)TempsEcoule);
        writer.Write((short)ScoreJ1);
        writer.Write((short)ScoreJ2);
    }

    public override void FromBinaryReader(EndianBinaryReader reader)
    {
        TempsEcoule = reader.ReadSingle();
        ScoreJ1 = reader.ReadInt16();
        ScoreJ2 = reader.ReadInt16();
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

    public override void ToBinaryWriter(EndianBinaryWriter writer)
    {
        writer.Write((float)TempsEcoule);
        writer.Write((short)Etat);
        writer.Write((short)EtoileJ1);
        writer.Write((short)EtoileJ2);
    }

    public override void FromBinaryReader(EndianBinaryReader reader)
    {
        TempsEcoule = reader.ReadSingle();
        Etat = reader.ReadInt16();
        EtoileJ1 = reader.ReadInt16();
        EtoileJ2 = reader.ReadInt16();
    }
}

/// <summary>The last message of a match: its rewards.</summary>
public sealed class GameServer_FinPartieResultat : ActionHistorique
{
    /// <summary>The rewards, as JSON.</summary>
    public string resultat = "";

    public override CustomOpCodes OpCode => CustomOpCodes.GameServerAction_EndGameResults;

    public override void ToBinaryWriter(EndianBinaryWriter writer)
    {
        writer.Write((float)TempsEcoule);
        writer.Write(resultat);
    }

    public override void FromBinaryReader(EndianBinaryReader reader)
    {
        TempsEcoule = reader.ReadSingle();
        resultat = reader.ReadString();
    }
}
