using Pellomar.Game.Match.Fight;
using Pellomar.Game.Params;
using static Pellomar.Game.Match.Fight.ControllerCombat;

namespace Pellomar.Game.Match.Units;

// The five cactus cards, by the power that each lets go.

public sealed class CactusTornade : Fruit_Cactus
{
    protected override Vector2 Placement => new(0, -0.45f);

    protected override void CallPouvoirCactus()
    {
        var tornade = monFruit.Pouvoir<PouvoirTornade>();
        PourcentTour_Tornade = tornade.pourcent_reduc_tour / 100f;
        CreeMaTornado(
            _isLeft, tornade.pourcentage_recul_air, tornade.pourcentage_recul_terre, tornade.duree_etourdissement_sec, FloorFruit,
            tornade.degats);
    }
}

public sealed class CactusBowling : Fruit_Cactus
{
    protected override void CallPouvoirCactus()
    {
        var buche = monFruit.Pouvoir<PouvoirBuche>();
        PourcentTour_Buche = buche.pourcent_reduc_tour / 100f;
        // The log rolls where the enemy's towers stand.
        CreeMaBuche(_isLeft, buche.degats_percants, buche.pourcentage_recul_terre, _isLeft == ParamsPartie.IsHote ? Floor.up : Floor.bottom);
    }
}

public sealed class CactusChasseur : Fruit_Cactus
{
    protected override void CallPouvoirCactus()
    {
        var boules = monFruit.Pouvoir<PouvoirBouleDeCactus>();
        PourcentTour_Chasseur = boules.pourcent_reduc_tour / 100f;
        Envoyer(boules, choix ? Engins.AutreChasseur : Engins.Chasseur);
    }
}

public sealed class CactusHelico : Fruit_Cactus
{
    protected override void CallPouvoirCactus()
    {
        var piquants = monFruit.Pouvoir<PouvoirPiquantsDeCactus>();
        PourcentTour_Helico = piquants.pourcent_reduc_tour / 100f;
        Envoyer(piquants, Engins.Helico);
    }
}

public sealed class CactusBombardier : Fruit_Cactus
{
    protected override void CallPouvoirCactus()
    {
        var bombe = monFruit.Pouvoir<PouvoirBombeDeCactus>();
        PourcentTour_Bombardier = bombe.pourcent_reduc_tour / 100f;
        Envoyer(bombe, choix ? Engins.AutreBombardier : Engins.Bombardier);
    }
}

/// <summary>The log as a fighter: it goes its way, takes blows and strikes nobody. No card brings it.</summary>
public sealed class AI_Buche : Abs_IA;

/// <summary>The lightning as a fighter, as harmless as the log. No card brings it.</summary>
public sealed class AI_Eclair : Abs_IA;
