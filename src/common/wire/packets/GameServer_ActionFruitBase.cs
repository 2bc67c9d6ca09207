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

    protected override void Transfer(PacketCodec codec)
    {
        codec.Single(ref TempsEcoule);
        codec.Int16(ref ViewID);

        // Writing sends false and the full form, whatever the field says.
        var isShort = false;
        codec.Boolean(ref isShort);
        if (isShort)
        {
            isHistory = true;
            return;
        }

        codec.Boolean(ref IsTower);
        codec.Byte(ref ID);
        codec.Byte(ref Niv);
        codec.Boolean(ref IsLeft);
        codec.Int16(ref vie);
        codec.Single(ref posx);
        codec.Single(ref posy);
        codec.Single(ref timerPara);
        codec.Single(ref timerPoison);
        codec.Single(ref timerRallenti);
        codec.Single(ref timerGel);
        codec.Int32(ref IDAction);
        codec.Int16(ref IDGroupe);
        codec.Byte(ref EtatFruit);
        codec.Boolean(ref Etage);
    }
}
