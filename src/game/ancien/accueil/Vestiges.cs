using Pellomar.Game.Home;

namespace Pellomar.Game.Ancien;

/// <summary>What the current home kept from the time when its boxes had a depth and its pots a voice.</summary>
public static class Vestiges
{
    extension(MenuViewSprite)
    {
        /// <summary>The depth of the box that wakes the pages. Boxes meet in the plane, so no page is woken by it.</summary>
        public static void ChangeBoxPages(bool tall)
        {
            foreach (var boite in Stage.Current.WithTag("TriggerParent")) boite.Scale3 = boite.Scale3 with { Z = tall ? 0.207f : 0.2f };
        }

        /// <summary>Silent, for every pot.</summary>
        public static void CallSonPot(int idpot) { }
    }
}

/// <summary>Marks an object as a notice of the profile, to be found by <see cref="SceneObject.GetBelow{T}"/>.</summary>
public sealed class ItemNotifProfil : Component;
