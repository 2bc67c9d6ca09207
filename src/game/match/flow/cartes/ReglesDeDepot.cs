using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Units;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Flow;

/// <summary>
/// Where on the lanes a card may be played, and where exactly its fighters come. Places are counted from the own side's end.
/// </summary>
public static class ReglesDeDepot
{
    private const float PremierePlace = 0.27f, DernierePlace = 12.69f;

    /// <summary>Most cards keep this far from the enemy's towers.</summary>
    private const float DernierePlaceOrdinaire = 12.5f;

    /// <summary>Ninjas land on the enemy's floor only in front of their own half.</summary>
    public const float DernierePlaceNinja = 8.451f;

    /// <summary>From these places on, a whirl or a carrot comes down on the other floor.</summary>
    private const float MaxPosVortex = 11, PosMaxCawotte = 13;

    /// <summary>The step that a fighter takes before it stops to send one.</summary>
    private const float elan = 0.5f;

    public enum Terrain
    {
        SaVoie,
        LesDeux,
        LesDeuxMaisPasAuFond,
        VoieAdverse,
    }

    /// <summary>The floor on which this player's towers stand.</summary>
    public static Floor SaVoie => ParamsPartie.IsHote ? Floor.bottom : Floor.up;

    public static Floor VoieAdverse => SaVoie.Autre;

    public static Terrain WhichArea(int num) => Fruits.Card(num).Terrain;

    public static bool Permis(int num, Floor voie) => WhichArea(num) switch
    {
        Terrain.SaVoie => voie == SaVoie,
        Terrain.VoieAdverse => voie == VoieAdverse,
        _ => true,
    };

    /// <summary>
    /// Where a card strikes that sends a whirl or a carrot ahead; none for all others. Past the end of a lane it goes on along the other.
    /// </summary>
    public static (Floor Voie, float X)? Portee(ModelFruit fruit, Floor voie, float x)
    {
        switch (fruit.pouvoir)
        {
            case PouvoirVortex vortex:
                var arret = x + vortex.distance_marche / 100f;
                var tourbillon = arret + vortex.distance_vortex / 100f;
                return arret + elan > MaxPosVortex ? (voie.Autre, tourbillon - MaxPosVortex) : (voie, tourbillon);
            case PouvoirMonstre monstre:
                var carotte = x + monstre.distance_carotte / 100f + elan;
                return carotte >= PosMaxCawotte ? (voie.Autre, carotte - PosMaxCawotte) : (voie, carotte);
            default:
                return null;
        }
    }

    /// <summary>From the place under the finger to the one where the fighters come.</summary>
    public static float Place(int num, Floor voie, float sousLeDoigt)
    {
        var terrain = WhichArea(num);
        var auPlusLoin = terrain == Terrain.LesDeuxMaisPasAuFond && voie == VoieAdverse ? DernierePlaceNinja : DernierePlace;
        var x = Math.Clamp(sousLeDoigt, PremierePlace, auPlusLoin);
        // On the host's own floor, the way out of the towers is a little longer.
        if (voie == Floor.bottom && x < Abs_IA.TailleMap / 2) x += 0.6f;
        return terrain == Terrain.SaVoie ? Math.Min(x, DernierePlaceOrdinaire) : x;
    }
}
