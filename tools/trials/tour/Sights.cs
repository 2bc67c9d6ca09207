using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Older;
using Pellomar.Game.Shell;

namespace Pellomar.Trials;

/// <summary>
/// What a whole tour must have seen. A new page or sheet is among it by itself, and fails the tour until a chapter opens it.
/// </summary>
public static class Sights
{
    private static readonly Type[] kinds =
    [
        typeof(AbsPageHomeSprite), typeof(Abs_Fiche), typeof(ModalPanel), typeof(AbsPopup),
        typeof(AffichageLevelUp), typeof(AnimationOuverturePot), typeof(FicheInfosFruit), typeof(ItemDefile), typeof(HomeCombat_Chat),
    ];

    private static readonly Dictionary<Type, string> outOfReach = new()
    {
        [typeof(PopUpRating)] = "our server never asks for a rating: there is no store page to give it on",
        [typeof(PopupDialogue)] = "no screen asks for one: all dialogues are sheets, or those of NativeDialogs",
        [typeof(GestionFicheDialogueDoubleChoix)] = "no screen has a question with two answers for it",
    };

    /// <summary>The game leads to none of the older screens.</summary>
    private static IEnumerable<Type> All => typeof(Abs_Fiche).Assembly.GetTypes()
        .Where(type => !type.IsAbstract && IsSight(type) && type.Namespace != typeof(OlderModule).Namespace);

    /// <summary>The pages and sheets that are on the screen.</summary>
    public static IEnumerable<Type> On(Stage stage) =>
        stage.Root.AllBelow<object>().Where(thing => IsSight(thing.GetType()) && IsShown(thing)).Select(thing => thing.GetType());

    /// <returns>A line for each fault.</returns>
    public static string[] Check(IReadOnlySet<Type> seen) =>
    [
        .. All.Except(seen).Except(outOfReach.Keys).Select(missed => $"{missed.Name} was never on a picture: open it in a chapter."),
        .. outOfReach.Where(entry => seen.Contains(entry.Key)).Select(entry => $"{entry.Key.Name} was seen, although {entry.Value}."),
    ];

    private static bool IsSight(Type type) => Array.Exists(kinds, type.IsAssignableTo);

    private static bool IsShown(object sight) => sight switch
    {
        Abs_Fiche sheet => sheet.opened,
        AbsPageHomeSprite page => page == MenuViewSprite.Instance?.Pages[MenuViewSprite.PageActu] && Abs_Fiche.NbPopUps == 0,
        Component window => window.Owner.ActiveInTree,
        _ => ((Element)sight).IsOnScreen(),
    };
}
