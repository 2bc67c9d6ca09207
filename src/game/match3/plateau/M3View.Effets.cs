namespace Pellomar.Game.Match3;

// What special pieces set off.
public sealed partial class M3View
{
    /// <summary>The blast of a row or column piece.</summary>
    public static void _explosuperAtPos(Coord place, bool ligne)
    {
        LancerLesFaisceaux(place, ligne);
        Souffles.MarquerLaLigne(Cellules, place, ligne);
    }

    /// <summary>A mega piece that a blast has reached.</summary>
    public static void DoMegaRandom(Coord place) => InstancieMega(place, tosuper: false, ModelM3.CouleurAuHasard);

    /// <param name="place">In cells, halves too.</param>
    /// <param name="tosuper">Its targets become row and column pieces before they explode.</param>
    public static void InstancieMega(Vector2 place, bool tosuper, int couleur) => _getparentFX.Add(Mega.Creer(place, tosuper, couleur));

    public static void _doMegaDouble(Coord origine)
    {
        _getparentFX.Add(Vaguefx.Creer(origine));
        Souffles._gestionVague(Cellules, origine);
        ControllerM3._havetoMakeExplosions = true;
    }

    /// <summary>Two row or column pieces blast a cross, at the second.</summary>
    public static void _doubleSuperImpact(Case premiere, Case seconde)
    {
        LancerLesFaisceaux(seconde.pos, ligne: true);
        LancerLesFaisceaux(seconde.pos, ligne: false);
        DestroyMesDeuxCases(premiere, seconde);
        ControllerM3._havetocheckExplosions = ControllerM3._havetoMakeExplosions = true;
        Souffles.MarquerLaLigne(Cellules, seconde.pos, ligne: true);
        Souffles.MarquerLaLigne(Cellules, seconde.pos, ligne: false);
    }

    private static void DestroyMesDeuxCases(Case premiere, Case seconde)
    {
        premiere.ExploseCase(dontdoeffect: true);
        seconde.ExploseCase(dontdoeffect: true);
    }

    private static void LancerLesFaisceaux(Coord origine, bool ligne)
    {
        if (Cellules.At(origine)._item is not { HasColor: true } piece) return;

        foreach (var sens in ligne ? (Coord[])[Coord.Droite, Coord.Gauche] : [Coord.Bas, Coord.Haut])
            if (Cellules.Contient(origine + sens)) _getparentFX.Add(Superfx.Creer(origine, sens, piece.item_color));
    }
}
