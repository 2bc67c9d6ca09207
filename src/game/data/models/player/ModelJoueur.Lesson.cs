/*
 * Derives the tutorial's switches from partie_gagne and the type of the current match; nothing is
 * stored, so a change to either shows at the next read.
 */
using Pellomar.Game.Params;

namespace Pellomar.Game.Models;

/// <summary>The first matches teach the game: their steps follow from the matches won.</summary>
public static partial class ModelJoueur
{
    public static bool is_tuto_sans_prendre_en_compte_le_type_de_partie_en_cours => partie_gagne <= 0;

    public static bool is_tuto => partie_gagne <= 1 && !isNotTuto;

    public static bool hide_timer_tuto => is_tuto;

    public static bool hideChampi => is_tuto;

    public static bool SpeedNectar => partie_gagne <= 0 && !isNotTuto;

    public static bool etapeNectar => partie_gagne == 1 && !isNotTuto;

    public static bool etapeChampi => etapeNectar;

    public static int etape_tuto => partie_gagne;

    public static bool haspopup => etapeNectar;

    public static int TempsAvantMontrerLaSuiteTuto => partie_gagne < 2 ? 3 : 4;

    /// <summary>
    /// The type none counts as tutorial, so without a match type the number of wins alone decides
    /// is_tuto.
    /// </summary>
    public static bool isNotTuto => ParamsPartie.CurrentType is not (TypeDePartie.tutoriel or TypeDePartie.none);
}
