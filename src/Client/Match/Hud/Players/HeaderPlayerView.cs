/*
 * Builds and animates one portrait of the header list, in three nested layers. The outer box takes
 * up the room in the list, the fader inside it hides or shows everything, and the piece within
 * scales and fades when the portrait comes, goes or is highlighted. HeaderPlayerListViewController
 * pools these views: Build runs once for each, Initialize puts a player into it, and SetSize has
 * to follow whenever the room for the portraits changes. Two AnimControllers keep fading the
 * header apart from moving a player.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A player in the header. The portrait is larger and lit while an action of this player is shown.</summary>
public sealed partial class HeaderPlayerView : Component, IPoolObject<Player>
{
    /// <summary>The gap to the next player. It is a part of this view, so that it grows and shrinks with the view.</summary>
    public const float GAP = 45, ROW_GAP = 100;

    /// <summary>
    /// The scale at which "enlarge" ends and from which "shrink" starts, so both have to use the
    /// same value.
    /// </summary>
    private const float PLAYING_SIZE = 1.04f;

    private readonly Group fadeGroup = new();
    private bool isVertical;
    /// <summary>
    /// The box includes the gap to the next player, while the piece covers just the portrait. Menus
    /// and flying icons therefore use the piece.
    /// </summary>
    private Box box = null!, piece = null!;
    private AvatarHexagon avatarView = null!;
    private InGameAvatarViewController avatarViewController = null!;
    private AnimController animController = null!, fadeAnimController = null!;

    public Player? Player { get; private set; }

    /// <summary>
    /// Covers only animController. The list waits for this before it moves the next player, so a
    /// balloon or a fade doesn't hold up the order.
    /// </summary>
    public bool IsAnimating => animController.IsPlaying;

    /// <summary>The middle of the portrait in the world, where icons fly to.</summary>
    public Vector3 Middle => piece.Rect.MiddleInWorld();

    /// <summary>
    /// The order matters: AddBalloons needs isVertical and the fader, and Animate needs the box and
    /// the piece.
    /// </summary>
    public static HeaderPlayerView Build(GameViewController match, bool isVertical)
    {
        var view = new HeaderPlayerView { gameViewController = match, isVertical = isVertical };
        // The fader leaves the gap free below the portrait in a column and at its right in a row,
        // so the box can be as long as portrait and gap together.
        var fader = new Box { Place = isVertical ? Place.Fill(0, 0, 0, GAP) : Place.Fill(0, 0, ROW_GAP, 0), Behaviours = [view.fadeGroup] };
        view.box = new Box { Behaviours = [view], Children = [fader] };
        view.piece = fader.AddChild(new Box
        {
            Place = Place.Fill(),
            Children =
            [
                new Box
                {
                    Place = Place.Fill(), Behaviours = [view.avatarViewController = new InGameAvatarViewController()],
                    Children =
                    [
                        view.avatarView = new AvatarHexagon { Touchable = true, Place = Place.At(Spot.CENTRE) }, view.chatImage, view.voiceMarks,
                    ],
                },
            ],
        });
        // Subscribed here and not in Initialize, or a view that is used again would answer one tap
        // several times.
        view.avatarView.onClick += view.ButtonClick_ChatOrMenu;
        view.AddBalloons(fader);
        view.Animate();
        return view;
    }

    /// <summary>
    /// A pooled view may still carry the state of its last player, so everything that can differ is
    /// reset here. The highlight is cleared too, and the list's Fill gives it back afterwards.
    /// </summary>
    public void Initialize(Player player)
    {
        Player = player;
        // Comes before StopAnimations, or a balloon's routine that still waits would go on for the
        // new player.
        StopAllRoutines();
        StopAnimations();
        // AnimateOut leaves the portrait faded and small and its box without length; the end of
        // the opening animation undoes all of that at once.
        animController.PlayAnimationImmediate(AnimConstants.OpenKey);
        animController.PlayAnimationImmediate("shrink");
        avatarViewController.userId = player.UserId;
        avatarViewController.Avatar = player.AvatarType;
        voiceMarks.UserId = player.UserId;
        avatarView.Show(player);
        avatarView.HasFallen = player.Lost;
        avatarView.Allegiance = player.GetAllegiance();
        avatarView.IsActing = false;
        chatImage.Active = InGameChatViewController.IsOffered && player.UserId == InformationController.LocalUserId;
    }

    public void SetPlaying(bool playing)
    {
        avatarView.IsActing = playing;
        // Starting from the current state avoids a jump if the highlight changes while the
        // portrait still grows or shrinks.
        animController.PlayAnimation(playing ? "enlarge" : "shrink", null, animationFromCurrentState: true, disableOnFinish: false);
    }

    /// <summary>Dims the glow of the player's own portrait, while the action of any player is shown.</summary>
    public void SetInShade(bool isInShade) => avatarView.IsInShade = isInShade;

    /// <summary>Marks whether the player has ended the turn.</summary>
    public void SetDone(bool done) => avatarView.IsDone = done;

    public void FadeIn() => fadeAnimController.In();

    /// <summary>
    /// Changes only the opacity, so the portrait keeps its room in the list and the others don't
    /// move.
    /// </summary>
    public void FadeOut() =>
        fadeAnimController.PlayAnimation(AnimConstants.CloseKey, null, animationFromCurrentState: true, disableOnFinish: false);

    public void AnimateIn() => animController.Play(AnimConstants.OpenKey);

    /// <summary>
    /// Switches the view off at the end. That runs OnDisable, and the list's GetPlayerView no
    /// longer finds it.
    /// </summary>
    public void AnimateOut() =>
        animController.PlayAnimation(AnimConstants.CloseKey, null, animationFromCurrentState: false, disableOnFinish: true);

    public void Pulse() => animController.Play(AnimConstants.PulseKey);

    /// <summary>
    /// Sets the box to portrait plus gap and gives the same length to the animations. In a column,
    /// a portrait 260 high makes the box 260 + 45 = 305 long: opening grows to 305 and closing
    /// starts from 305.
    /// </summary>
    public void SetSize(Vector2 size)
    {
        float room = isVertical ? size.Y + GAP : size.X + ROW_GAP;
        (box.Width, box.Height) = isVertical ? (size.X, room) : (room, size.Y);
        // The portrait is sized by its height alone, in a column and in a row.
        avatarView.Size = size.Y;
        ((LayoutElementAnim)animController.Animations[AnimConstants.OpenKey].animations[0]).to = room;
        ((LayoutElementAnim)animController.Animations[AnimConstants.CloseKey].animations[0]).from = room;
    }

    protected override void OnDisable() => StopAnimations();

    private void Animate()
    {
        // A group apart from fadeGroup, so that the fading of the header and that of a coming or
        // leaving player don't overwrite each other's opacity.
        Group pieceGroup = piece.SceneObject.Add(new Group());
        Transform target = piece.Transform;

        // The view's length changes with the portrait, so that the other players move to close or to open the gap.
        animController = SceneObject.Add(new AnimController
        {
            animations =
            {
                new Anim(AnimConstants.OpenKey)
                {
                    // Has to stay the first entry here and in the closing animation, because
                    // SetSize casts animations[0] to this type to set the length. It works on the
                    // height in a column and on the width in a row.
                    new LayoutElementAnim { layoutElement = box.Sizing, isWidth = !isVertical, duration = Motion.NORMAL },
                    new FadeAnim { canvasGroup = pieceGroup, duration = Motion.NORMAL },
                    new LandingAnim { targetTransform = target, fromScale = 0.6f },
                },
                new Anim(AnimConstants.CloseKey)
                {
                    new LayoutElementAnim { layoutElement = box.Sizing, isWidth = !isVertical, duration = Motion.NORMAL },
                    new FadeAnim { canvasGroup = pieceGroup, fadeFrom = 1, fadeTo = 0, duration = Motion.LEAVING },
                    new ScaleAnim { targetTransform = target, fromScale = 1, toScale = 0.6f, duration = Motion.LEAVING },
                },
                new Anim("enlarge") { new LandingAnim { targetTransform = target, fromScale = 1, toScale = PLAYING_SIZE } },
                new Anim("shrink") { new ScaleAnim { targetTransform = target, fromScale = PLAYING_SIZE, duration = Motion.LEAVING } },
                Motion.Pulse(target),
            },
        });
        // Sits on the fader and not on the view, so it also takes the balloons along and never
        // touches the box's length.
        fadeAnimController = fadeGroup.SceneObject.Add(new AnimController
        {
            animations =
            {
                new Anim(AnimConstants.OpenKey) { new FadeAnim { canvasGroup = fadeGroup, duration = Motion.QUICK } },
                new Anim(AnimConstants.CloseKey)
                {
                    new FadeAnim { canvasGroup = fadeGroup, fadeFrom = 1, fadeTo = 0, duration = Motion.LEAVING },
                },
            },
        });
    }
}
