using Pellomar.Game.Fight;
using Pellomar.Game.Params;
using static Pellomar.Game.Fight.ControllerCombat;

namespace Pellomar.Game.Units;

// The five cactus cards, by the power that each lets go.

public sealed class CactusTornade : Fruit_Cactus
{
    protected override Vector2 Placement => new(0, -0.45f);

    protected override void CallPouvoirCactus()
    {
        var tornado = monFruit.Power<PouvoirTornade>();
        PourcentTour_Tornade = tornado.pourcent_reduc_tour / 100f;
        CreeMaTornado(
            _isLeft, tornado.pourcentage_recul_air, tornado.pourcentage_recul_terre, tornado.duree_etourdissement_sec, FloorFruit,
            tornado.degats);
    }
}

public sealed class CactusBowling : Fruit_Cactus
{
    protected override void CallPouvoirCactus()
    {
        var log = monFruit.Power<PouvoirBuche>();
        PourcentTour_Buche = log.pourcent_reduc_tour / 100f;
        // The log rolls where the enemy's towers stand.
        CreeMaBuche(_isLeft, log.degats_percants, log.pourcentage_recul_terre, _isLeft == ParamsPartie.IsHote ? Floor.up : Floor.bottom);
    }
}

public sealed class CactusChasseur : Fruit_Cactus
{
    protected override void CallPouvoirCactus()
    {
        var balls = monFruit.Power<PouvoirBouleDeCactus>();
        PourcentTour_Chasseur = balls.pourcent_reduc_tour / 100f;
        Send(balls, choix ? Vehicles.OtherChasseur : Vehicles.Chasseur);
    }
}

public sealed class CactusHelico : Fruit_Cactus
{
    protected override void CallPouvoirCactus()
    {
        var spikes = monFruit.Power<PouvoirPiquantsDeCactus>();
        PourcentTour_Helico = spikes.pourcent_reduc_tour / 100f;
        Send(spikes, Vehicles.Helico);
    }
}

public sealed class CactusBombardier : Fruit_Cactus
{
    protected override void CallPouvoirCactus()
    {
        var bomb = monFruit.Power<PouvoirBombeDeCactus>();
        PourcentTour_Bombardier = bomb.pourcent_reduc_tour / 100f;
        Send(bomb, choix ? Vehicles.OtherBombardier : Vehicles.Bombardier);
    }
}

/// <summary>The log as a fighter: it goes its way, takes blows and strikes nobody. No card brings it.</summary>
public sealed class AI_Buche : Abs_IA;

/// <summary>The lightning as a fighter, as harmless as the log. No card brings it.</summary>
public sealed class AI_Eclair : Abs_IA;
