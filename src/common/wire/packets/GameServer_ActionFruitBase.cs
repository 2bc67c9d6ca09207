namespace Pellomar.Common;

/// <summary>Something happens to a fighter. It begins with the state in which the fighter was just before.</summary>
public abstract class GameServer_ActionFruitBase : ActionHistorique
{
    public int ViewID;

    /// <summary>True for a short form that has only the time and the number. It can be read, but is never written.</summary>
    public bool isHistory;
    public bool IsTower;
    public int ID;
    public int Niv;
    public bool IsLeft;
    public int vie;
    public float posx;
    public float posy;
    public float timerPara;
    public float timerPoison;
    public float timerRallenti;
    public float timerGel;
    public int IDAction;
    public int IDGroupe;
    public byte EtatFruit;
    public Floor Etage;

    /// <summary>The fields above as one record. It is made at its first use, and does not follow later changes.</summary>
    public InfoAbsIA InfoAbsIA
    {
        get => field ??= new(
            ID, Niv, IsLeft, IsTower, vie, posx, posy, timerPara, timerPoison, timerRallenti, timerGel, IDAction, IDGroupe, EtatFruit, Etage);
        set
        {
            field = value;
            (ID, Niv, IsLeft, IsTower, vie, posx, posy, timerPara, timerPoison, timerRallenti, timerGel, IDAction, IDGroupe, EtatFruit, Etage)
                = value;
        }
    }

    public override void ToBinaryWriter(EndianBinaryWriter writer)
    {
        writer.Write((float)TempsEcoule);
        writer.Write((short)ViewID);
        writer.Write(false);
        writer.Write(IsTower);
        writer.Write((byte)ID);
        writer.Write((byte)Niv);
        writer.Write(IsLeft);
        writer.Write((short)vie);
        writer.Write(posx);
        writer.Write(posy);
        writer.Write(timerPara);
        writer.Write(timerPoison);
        writer.Write(timerRallenti);
        writer.Write(timerGel);
        writer.Write(IDAction);
        writer.Write((short)IDGroupe);
        writer.Write(EtatFruit);
        writer.Write(Etage);
    }

    public override void FromBinaryReader(EndianBinaryReader reader)
    {
        TempsEcoule = reader.ReadSingle();
        ViewID = reader.ReadInt16();
        isHistory = reader.ReadBoolean();
        if (isHistory) return;

        IsTower = reader.ReadBoolean();
        ID = reader.ReadByte();
        Niv = reader.ReadByte();
        IsLeft = reader.ReadBoolean();
        vie = reader.ReadInt16();
        posx = reader.ReadSingle();
        posy = reader.ReadSingle();
        timerPara = reader.ReadSingle();
        timerPoison = reader.ReadSingle();
        timerRallenti = reader.ReadSingle();
        timerGel = reader.ReadSingle();
        IDAction = reader.ReadInt32();
        IDGroupe = reader.ReadInt16();
        EtatFruit = reader.ReadByte();
        Etage = reader.ReadFloor();
    }
}
