// Corners of things in the scene.
layout(location = 0) in vec3 corner;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 uv;
layout(location = 3) in vec2 lightUv;
layout(location = 4) in vec4 color;
#ifdef SKINNED
layout(location = 5) in vec4 bones;
layout(location = 6) in vec4 boneShares;
layout(std140) uniform Bones { vec4 boneRows[384]; };   // three for each bone: from the resting mesh to the world
mat4 toWorld;                                           // of this corner, known after worldCorner()
#else
uniform mat4 toWorld;
#endif

// Hands a corner on that lies at that point of the world.
void placeAt(vec3 world) {
    worldPoint = world;
    worldNormal = mat3(toWorld) * normal;
    uv0 = vec4(uv, lightUv);
    pictureAt = uv * _MainTexPlace.xy + _MainTexPlace.zw;
    uv1 = uv2 = vec4(0);
    tint = vec4(color.rgb * color.a, color.a);
    grey = layer = 0;
    area = vec4(0, 0, 1, 1);
    // Seen from the eye, numbers are small: stages far away from the zero point are as exact as the world.
    gl_Position = toPicture * vec4(world - eye.xyz, 0) + toPicture * vec4(eye.xyz, 1);
#ifdef _CLIP_ON
    bool clips = _ClipRect.x <= _ClipRect.z;
    gl_ClipDistance[0] = clips ? world.x - _ClipRect.x : 1;
    gl_ClipDistance[1] = clips ? world.y - _ClipRect.y : 1;
    gl_ClipDistance[2] = clips ? _ClipRect.z - world.x : 1;
    gl_ClipDistance[3] = clips ? _ClipRect.w - world.y : 1;
#endif
}

#ifdef SKINNED
mat3x4 carried(float bone, float share) {
    int at = int(bone) * 3;
    return mat3x4(boneRows[at], boneRows[at + 1], boneRows[at + 2]) * share;
}

vec3 worldCorner() {
    mat3x4 rows = carried(bones.x, boneShares.x) + carried(bones.y, boneShares.y);
    if (boneShares.z > 0) rows += carried(bones.z, boneShares.z) + carried(bones.w, boneShares.w);
    toWorld = transpose(mat4(rows[0], rows[1], rows[2], vec4(0, 0, 0, 1)));
    return (toWorld * vec4(corner, 1)).xyz;
}
#else
vec3 worldCorner() { return (toWorld * vec4(corner, 1)).xyz; }
#endif
