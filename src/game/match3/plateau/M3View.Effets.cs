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
    public static void DoMegaRandom(Coord place) => _doMegaNormal(place, ModelM3.CouleurAuHasard);

    /// <summary>Every piece of a colour explodes. The place is in cells, halves too.</summary>
    public static void _doMegaNormal(Vector2 place, int couleur) => _getparentFX.Add(Mega.Creer(place, tosuper: false, couleur));

    /// <summary>The same, but they become row and column pieces first.</summary>
    public static void _doMegaSuper(Vector2 place, int couleur) => _getparentFX.Add(Mega.Creer(place, tosuper: true, couleur));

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
