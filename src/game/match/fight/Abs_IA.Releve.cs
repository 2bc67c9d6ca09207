using Pellomar.Game.Match.Session;
using Pellomar.Game.Params;
using static Pellomar.Game.Params.ParamPouvoir;

namespace Pellomar.Game.Match.Fight;

// Others that come of it, or take its place.
public abstract partial class Abs_IA
{
    /// <summary>
    /// Another fighter of its side and level comes, where it stands itself unless told otherwise, in hundredths of a lane unit.
    /// </summary>
    protected void Amener(int num, float delai = 0.01f, int x = -1, int y = -1) =>
        MultiplayerEventsManager.SendPopFruit(num, delai, GetLvl, fromspell: syncid, _isLeft, posx: x, posy: y, floor: FloorFruit);

    /// <summary>The same after a while, at a place of the lane that is chosen now.</summary>
    protected void AmenerPlusTard(float attente, int num, float x, float y, byte typeFruit = 0) =>
        Run(ControllerCombat.CallSendPopFruitLatter(attente, num, _isLeft, GetLvl, syncid, x, y, FloorFruit, typeFruit));

    private void DegatParMorphisme()
    {
        var perte = ParamsJeu.GetPouvoir<PouvoirMorphing>(TypePouvoir.polymorphe, 1).perte_vie;
        Run(PerteVie((int)(perte / 1000f * monFruit.vie), () => Initialized && !isCrapauted));
    }

    /// <summary>The fighter goes over to the other side, with the harm it has taken.</summary>
    protected virtual void ChangeMoiDeBord()
    {
        Vue?.PopUnPoufSurMoi(1.2f);
        MultiplayerEventsManager.SendPopFruit(
            monFruit.num, delaiSpawn: 0.01f, monFruit.Level, fromspell: syncid, joueur_local: _isRight,
            posx: PlaceEnFace * 100, posy: (int)_distanceParcourue.Y * 100, floor: FloorFruit,
            vieActu: monFruit.Vie_Initiale_fruit - monFruit.vie + 1);
        Remplacer();
    }

    /// <summary>How far in front of a tower it must stand to strike it.</summary>
    protected virtual float EcartDesTours => 1;

    /// <summary>
    /// Its place as the other side counts, in whole lane units. Where it could not strike the tower that was its own, it is put in front
    /// of it.
    /// </summary>
    private int PlaceEnFace
    {
        get
        {
            const float laTour = 11.2f;
            const int devantLaTour = 8;
            var place = (int)(TailleMap - _distanceParcourue.X + 0.75f);
            var derniere = (int)(laTour - EcartDesTours);
            return NotMyFloor || place <= derniere ? place : Math.Min(derniere, devantLaTour);
        }
    }

    /// <summary>Gives its place to another, without an effect.</summary>
    protected void Remplacer()
    {
        glissade?.Kill();
        Disparaitre();
        _distanceParcourue.X = -1000;
        Die();
    }
}
