/*
 * A melee fighter that is replaced by another once it has covered the distance on its card. Init
 * works out the place and floor, BehaviourFruit watches for them, and DoCallFunction sets
 * HasMuted, which stops walking and fighting while the gesture plays. MomentSpecial then starts
 * the replacement.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Units;

/// <summary>Cute, until it has come far enough.</summary>
public sealed class AI_Mignon : Fruit_Melee
{
    private const int transformation = 236;
    private const int PasMignon = 68;
    private bool HasMuted;
    private float PosCawotteForTrnsfo;
    private Floor CawotteFloor;

    public override void Init(
        ModelFruit monfruit, int player, float spawntime, float posx, float posy, int idg, bool canSpawn, Floor etage, int vieactu,
        int type_fruit, int coutnectar)
    {
        base.Init(monfruit, player, spawntime, posx, posy, idg, canSpawn, etage, vieactu, -1, coutnectar);
        HasMuted = false;
        // The card counts in hundredths, and a floor ends at 13. Starting at 10 with 500 gives 15,
        // which becomes 2 on the other floor.
        PosCawotteForTrnsfo = DistanceParcourueX + monFruit.Pouvoir<PouvoirMonstre>().distance_carotte / 100f;
        CawotteFloor = etage;
        if (PosCawotteForTrnsfo >= 13) (PosCawotteForTrnsfo, CawotteFloor) = (PosCawotteForTrnsfo - 13, etage.Autre);
    }

    protected override void BehaviourFruit()
    {
        base.BehaviourFruit();
        if (HasMuted || !Initialized || Impuissant || DistanceParcourueX >= 13) return;
        // A hypnotised one changes at once, wherever it is below 13.
        if (SoyunHypnotizado || (FloorFruit == CawotteFloor && DistanceParcourueX >= PosCawotteForTrnsfo))
            callFunctionFromServer(transformation);
    }

    public override void DoCallFunction(int id, int a, int b, int c, int d)
    {
        // The request can come again before the change has taken hold; only the first one counts.
        if (HasMuted) return;

        base.DoCallFunction(id, a, b, c, d);
        if (id != transformation) return;

        HasMuted = CantRepositionne = true;
        SoundManager.CallSound(_IDSon.MouvementPetitMignon, 0.95f);
        Joue(Gestes.Special);
    }

    protected override void Walk()
    {
        if (!HasMuted) base.Walk();
    }

    protected override void ChangeStateToFighting()
    {
        if (!HasMuted) base.ChangeStateToFighting();
    }

    protected override void ChangeToLoading_Attack()
    {
        if (!HasMuted) base.ChangeToLoading_Attack();
    }

    public override void MomentSpecial()
    {
        // One that has died during the gesture brings no successor.
        if (viesync <= 0) return;

        Vue?.PopUnPoufSurMoi(1.6f);
        Run(Remplacement());
    }

    private IEnumerator<Wait> Remplacement()
    {
        // Asked for before the wait, while this fighter's own position still holds.
        AmenerPlusTard(0.1f, PasMignon, DistanceParcourueX + 0.185f, DistanceParcourueY + 0.1f);
        yield return Wait.For(0.15f);
        Remplacer();
    }
}
