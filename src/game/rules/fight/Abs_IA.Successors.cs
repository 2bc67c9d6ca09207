using Pellomar.Game.Params;
using Pellomar.Game.Session;
using static Pellomar.Game.Params.ParamPouvoir;

namespace Pellomar.Game.Fight;

// Others that come of it, or take its place.
public abstract partial class Abs_IA
{
    /// <summary>
    /// Brings another fighter of the same side and level: where this one stands, or at the given place in hundredths of a lane unit.
    /// </summary>
    protected void Summon(int num, float delay = 0.01f, int x = -1, int y = -1) =>
        MultiplayerEventsManager.SendPopFruit(num, delay, GetLvl, fromspell: syncid, _isLeft, posx: x, posy: y, floor: FloorFruit);

    /// <summary>Brings another fighter of the same side and level after a while, at a place that is chosen now, in lane units.</summary>
    protected void SummonLater(float wait, int num, float x, float y, byte typeFruit = 0) =>
        Run(ControllerCombat.CallSendPopFruitLatter(wait, num, _isLeft, GetLvl, syncid, x, y, FloorFruit, typeFruit));

    private void DegatParMorphisme()
    {
        var loss = ParamsJeu.GetPower<PouvoirMorphing>(TypePouvoir.polymorphe, 1).perte_vie;
        Run(PerteVie((int)(loss / 1000f * monFruit.vie), () => Initialized && !isCrapauted));
    }

    /// <summary>The fighter goes over to the other side, with the harm it has taken.</summary>
    protected virtual void ChangeMoiDeBord()
    {
        View?.PopUnPoufSurMoi(1.2f);
        MultiplayerEventsManager.SendPopFruit(
            monFruit.num, delaiSpawn: 0.01f, monFruit.Level, fromspell: syncid, joueur_local: _isRight,
            posx: OppositePlace * 100, posy: (int)_distanceParcourue.Y * 100, floor: FloorFruit,
            vieActu: monFruit.Vie_Initiale_fruit - monFruit.vie + 1);
        Replace();
    }

    /// <summary>How far in front of a tower it must stand to strike it.</summary>
    protected virtual float TowerGap => 1;

    /// <summary>
    /// Its place as the other side counts, in whole lane units. Where it could not strike the tower that was its own, it is put in front
    /// of it.
    /// </summary>
    private int OppositePlace
    {
        get
        {
            const float towerX = 11.2f;
            const int beforeTower = 8;
            var place = (int)(TailleMap - _distanceParcourue.X + 0.75f);
            var last = (int)(towerX - TowerGap);
            return NotMyFloor || place <= last ? place : Math.Min(last, beforeTower);
        }
    }

    /// <summary>Gives its place to another, without an effect.</summary>
    protected void Replace()
    {
        slide?.Kill();
        Disappear();
        _distanceParcourue.X = -1000;
        Die();
    }
}
